import { h } from 'vue'
import OutsideLink from '../../todo/OutsideLink.vue'

function cut(address: string): string {
  const { origin, pathname, hash } = new URL(address)
  return origin + pathname + hash.split('?')[0]
}

export default () => h(OutsideLink, { cut })
