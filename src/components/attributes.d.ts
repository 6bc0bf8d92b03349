import type { InputHTMLAttributes } from 'vue'

type PassedOn =
  | ('id' | 'title' | 'tabindex' | 'inert' | 'onClick' | 'onKeydown' | 'onScroll' | 'onInput')
  | ('type' | 'value' | 'disabled' | 'placeholder' | 'maxlength' | 'inputmode' | 'enterkeyhint' | 'autocomplete')

declare module 'vue' {
  /** What any component passes on to its element. Everything else that it gets has to be a prop of its own. */
  interface ComponentCustomProps extends Pick<InputHTMLAttributes, PassedOn> {
    /** Some have a prop of this name, with a type of its own. */
    role?: unknown
  }
}
