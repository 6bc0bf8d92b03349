import { storage, tabStorage } from '@/kit'
import type {
  CaCompany,
  CaUser,
  ChangePathRecord,
  FlashScreenData,
  IdentityEntry,
  LoginParam,
  PlatformRecord,
  SubjectAuthStatus,
  UserRecord,
} from './types'

/**
 * A typed value in the phone's storage, which is read anew each time. Vue does not notice when it changes, nor does
 * `useStored`, unless the platform or the session changes or the screen shows again.
 */
export const stored = <T>(key: string, place: typeof tabStorage = storage) => ({
  key,
  get: () => place.get<T>(key),
  set: (value: T) => place.set(key, value),
  remove: () => place.remove(key),
})

/** A choice that counts in one browser tab. A new tab begins with the latest one, and so does an app that was closed. */
function chosen<T>(key: string) {
  const own = stored<T>(key, tabStorage)
  const latest = stored<T>(key)
  return {
    key,
    get() {
      if (own.get() === undefined && latest.get() !== undefined) own.set(latest.get()!)
      return own.get()
    },
    set(value: T) {
      own.set(value)
      latest.set(value)
    },
    remove() {
      own.remove()
      latest.remove()
    },
  }
}

/** One address, or several tabs. `isFile` marks a file that somebody has uploaded. */
export type ViewerPages = string | { name: string; type: 'url'; content: string; isFile?: boolean }[]

/** Values that each browser tab has for itself, because the person may do different things in two tabs. */
const ofTab = {
  /** The certificate vendor that was chosen at the CA login. */
  factoryType: chosen<string>('qk_factory_type'),
  /** The company whose certificates the person manages. */
  companyData: chosen<CaCompany>('qk_company_data'),
  /** What each open web viewer shows, by its place in the stack: a notification can lead from one to another. */
  viewers: stored<Record<string, ViewerPages>>('viewer_url', tabStorage),
  /** The file for the web viewer's download button. */
  downloadUrl: stored<string>('downLoad_url', tabStorage),
}

/** Everything that the phone stores about the person. Only `SURVIVORS` outlast a session, and keys that begin with "kit-". */
export const session = {
  ...ofTab,

  /** The login. Without it nobody is logged in. */
  token: stored<string>('qk_token'),
  loginParam: stored<LoginParam>('qk_login_param'),
  /** The phone to which a code was sent, and the screen that has sent it. */
  phoneAsked: stored<{ screen?: string; phone: string; time: number }>('qk_phone_asked'),
  /** 0 or 1: which family of user-centre calls serves this host. */
  hostType: stored<number>('qk_host_type'),

  /** What is typed and not sent yet. It outlasts the app, and all logins of the same person, but no logout. */
  drafts: stored<Record<string, object>>('qk_drafts'),

  user: stored<UserRecord>('qk_user'),
  avatarData: stored<{ avatarId?: string; compressAvatarId?: string }>('qk_avatar_data'),
  /** The first file of the avatar's group; empty text when it has none. */
  avatarSrc: stored<{ downLoadUrl: string } | ''>('qk_avatar_src'),
  /** The person's roles, and what they may see of the data boards by these, as codes. */
  userRoleData: stored<object[]>('qk_user_role_data'),
  userRoleArray: stored<string[]>('qk_user_role_array'),
  /** Data about the person that could not be loaded yet. */
  awaited: stored<('avatar' | 'rights')[]>('qk_awaited'),
  subjectAuthStatus: stored<{ success?: boolean; data?: SubjectAuthStatus }>('qk_subjectAuthStatus'),

  identityData: stored<IdentityEntry>('qk_identity_data'),
  /** The systems that this company or person can use, and the platforms that they have joined. */
  systemList: stored<object[]>('qk_system_list'),
  business: stored<PlatformRecord[]>('qk_business'),
  /** Set while the server is asked to let the person act for another company. */
  isChangingSubject: stored<true>('qk_changing_subject'),

  service: stored<PlatformRecord>('qk_service'),
  /** Address of the chosen platform, to which business calls go. */
  baseUrl: stored<string>('qk_baseUrl'),
  tenantId: stored<string>('qk_tenantId'),
  /** Code of the chosen identity, such as "purchaseSystem", as which agencies work too. */
  identity: stored<string>('qk_identity'),

  /** A platform that is looked at without switching to it, and its address. */
  indexService: stored<PlatformRecord>('qk_indexService'),
  indexUrl: stored<string>('qk_indexUrl'),
  flashscreenData: stored<FlashScreenData>('qk_flashscreen_data'),

  /** The CA server's user. */
  caData: stored<CaUser>('qk_ca_data'),

  /** Whether the person has refused the camera. */
  cameraRefused: stored<boolean>('hasCamera'),

  firstEnter: stored<unknown>('qk_firstEnter'),
  changePath: stored<ChangePathRecord>('qk_change_path'),
  /** Platforms that the user added by hand. */
  localPlatform: stored<PlatformRecord[]>('qk_local_platform'),
  /** The id of the user who has logged in last. The phone's notifications are theirs, also after a logout. */
  lastUser: stored<string>('kit-last-user'),
}

/** Clears the values of this tab. After a logout, each tab has to do this itself. */
export function forgetTab(): void {
  for (const { key } of Object.values(ofTab)) tabStorage.remove(key)
}

/** Clears what the same person would find again after another login. */
export function forgetPerson(): void {
  forgetTab()
  session.drafts.remove()
}
