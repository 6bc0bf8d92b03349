import { defineComponent, h, type VNodeChild } from 'vue'
import { useNames } from '@/components/loading/useLoad'

const Named = defineComponent(
  (props: { fetch: () => Promise<any[]>; read: (names?: any[]) => VNodeChild }) => {
    const { data, isLoading } = useNames(props.fetch)
    return () => !isLoading.value && props.read(data.value)
  },
  { props: ['fetch', 'read'] },
)

/** Shows a code with names that are loaded from the platform. If that fails, the rest of the block still shows. */
export const named =
  <Name>(fetch: () => Promise<Name[]>, read: (code: any, names?: Name[]) => VNodeChild) =>
  (code: unknown): VNodeChild =>
    h(Named, { fetch, read: (names) => read(code, names) })
