import { Refused } from '@/kit'
import { session } from '@/session'
import type { Adapter, InstallAdapter, ScannedWork, Task } from './adapter'
import { caPluginDone, startPlugin } from './plugin'
import type { PluginCalls } from './protocol'
import { scan } from './scan'

/** Calls this vendor's plugin, which does everything on its own screens. It only needs to know who asks. */
async function run<Name extends keyof PluginCalls>(type: string, operation: Name, params?: PluginCalls[Name]) {
  await start(type)
  // Its list opens on a screen of its own, so a refusal is more than an empty list.
  const { errorMsg } = await caPluginDone(type, operation, params)
  if (errorMsg) throw new Refused(errorMsg)
}

function start(type: string) {
  const { userId, subjectInfo } = session.user.get() ?? {}
  if (!subjectInfo) throw new Error('请先选择主体')
  return startPlugin(type, { userId, subjectId: subjectInfo.id })
}

export const qysInstall = (type: string): InstallAdapter => ({
  hint: '请先进入"CA管理"设置证书密码，以及办理证书。',
  tasks: [{ text: 'CA管理', run: () => run(type, 'getLocalList', { InitParam: {} }) }],
  scan: () => scan(),
})

/** The plugin sends the answer to the PC itself, so the app sends none. */
export function qysWork(type: string, scanned: ScannedWork): Task[] {
  const work = async () => {
    await start(type)
    const { code } = await scanned.run({ keyInfo: { certType: 0 } })
    if (code === 0) scanned.end()
  }
  return [
    { text: '证书管理', run: () => run(type, 'getLocalList') },
    { text: '去签名', run: work },
    { text: '去加/解密', run: work },
  ]
}

export const qysSeal: Adapter['seal'] = (type, srcData) => [
  { text: '证书管理', run: () => run(type, 'certSignature', { srcData }) },
]
