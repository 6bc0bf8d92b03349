/** The body of a token request. Which fields it has depends on `grant_type`. */
export interface LoginForm {
  grant_type: 'password' | 'telephone' | 'authorization_code' | 'refresh_token'
  client_id: string
  client_secret: string
  username?: string
  password?: string
  /** The text of the image captcha, or the SMS code. */
  verifyCode?: string
  /** Key of the image captcha. */
  uuid?: string
  telephone?: string
  code?: string
  redirect_uri?: string
  refresh_token?: string
}

/** Who has logged in, as they typed it. Nothing else of a login form is stored: the rest could be used to log in. */
export type LoginParam = Pick<LoginForm, 'username' | 'telephone'> & {
  /** When this login took the place of one that had lapsed. */
  renewedAt?: number
}

export interface LoginResult {
  access_token?: string
  /** With this the login can be renewed. */
  refresh_token?: string
  errCode?: string
  errMessage?: string
}

export interface UserRecord {
  userId: string
  /** The id of the account with which the user works. */
  accId: string
  /** 1 natural person, 2 company, 7 regulator. */
  accType: number
  /** True if the user is the administrator of the company. */
  admin?: boolean
  personId?: string
  userNickName?: string
  subjectInfo?: { id: string; code?: string; name?: string }
}

/** A company or natural person that the user acts for, with the user's account under it. */
export interface IdentityEntry {
  accountId: string
  subjectId: string
  subjectName: string
  /** 1 natural person, 2 company. */
  subjectType: number
  accountList?: { accountId: string; accountType: number }[]
  groupName?: string
  regulatoryEnterprisesStatus?: boolean
}

/** A trading platform, which is a tenant of the service with a host of its own. */
export interface PlatformRecord {
  platformId: string
  platformName: string
  /** The platform's host; `domainName` counts where this one is missing. */
  platformDomainName?: string
  domainName?: string
  platformType?: string | number
  subjectId?: string
  subjectName?: string
  creditCode?: string
  businessType?: number | string
  regulatoryEnterprisesStatus?: boolean
}

/** The certifications that were handed in, and those that have passed. */
export interface SubjectAuthStatus {
  hasDoPersonRealAuth?: boolean
  personRealPass?: boolean
  hasDoCorpAuth?: boolean
  corpAuthPass?: boolean
  hasDoHumanAuth?: boolean
  humanAuthPass?: boolean
}

/** The flash screen of the chosen platform. */
export interface FlashScreenData {
  /** "trans-1" is a logo with a name under it, "platform-1" one picture over the whole screen. */
  typeString?: string
  /** 0 none, 1 as `typeString` says, 2 the picture alone. */
  configStatus?: number
  flashscreen_url?: string
  flashscreen_name?: string
  jumpUrl?: string
}

/** The last choices of each person, by login name. */
export type ChangePathRecord = Record<string, { accountId?: string; identity: string; platformId?: string }>

export interface CaUser {
  id: string
  api_token: string
  phone_num: string
}

export interface CaCompany {
  company_name?: string
  company_guid?: string
  company_code?: string
  phone?: string
}
