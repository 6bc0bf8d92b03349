/** Answers that several parts of a card wait for: asked once for each key. What failed is asked again. */
export function askedOnce<Key extends object, Answer>(fetch: (key: Key) => Promise<Answer>) {
  const answers = new WeakMap<Key, Promise<Answer>>()
  return (key: Key): Promise<Answer> => {
    const known = answers.get(key)
    if (known) return known
    const answer = fetch(key)
    answers.set(key, answer)
    answer.catch(() => answers.delete(key))
    return answer
  }
}
