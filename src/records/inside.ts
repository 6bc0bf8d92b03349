import { defineComponent, h, type Component, type VNodeChild } from 'vue'
import { provideEmbedded } from '@/kit'

/** Keeps apart what its host and the record inside reload: the host's reload makes the record inside anew. */
const Inside = defineComponent(
  (props: { screen: Component; params: object }) => {
    provideEmbedded()
    return () => h(props.screen, { detailProps: props.params })
  },
  { props: ['screen', 'params'] },
)

/** Another record screen in the midst of this one. */
export const inside = (screen: Component, params: object): VNodeChild => h(Inside, { screen, params })
