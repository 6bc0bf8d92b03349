export class Refusal extends Error {}

/** Answers `success` false with a text for the person. */
export function refuse(text: string): never {
  throw new Refusal(text)
}
