import { defineComponent, h, type Component, type VNodeChild } from 'vue'
import LoadState from '@/components/loading/LoadState.vue'
import { useLoad } from '@/components/loading/useLoad'

/** Content that loads by itself, such as what belongs to one of several pages. It stays with the ids that it came for. */
export function fetched<Ids extends object, Data>(
  fetch: (ids: Ids) => Promise<Data>,
  view: (data: Data, ids: Ids) => VNodeChild,
): (ids: Ids) => VNodeChild {
  const Fetched = defineComponent(
    ({ ids }: { ids: Ids }) => {
      const load = useLoad(() => fetch(ids))
      return () =>
        h(LoadState as unknown as Component, { load }, { default: ({ data }: { data: Data }) => view(data, ids) })
    },
    { props: ['ids'] as never },
  )
  return (ids) => h(Fetched as Component, { ids })
}
