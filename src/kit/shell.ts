/**
 * Answers with a record or its JSON text, whose `code` is 0 when all is done. What it fails with is read by a person: a
 * text, or a record with a `message`.
 */
export interface NativePlugin {
  call: (operation: string, params?: unknown) => Promise<any>
}

export interface PushMessage {
  title: string
  content: string
  payload?: unknown
}

/** What the platform's message about a todo says of it. */
export interface Todo {
  businessId: string
  busType: string
  taskId: string
}

/**
 * What the program around the client provides where a phone's WebView shows it, at the address from which the
 * platform's host serves it. It stands as `window.phoneShell` before the client's first script, and only on that
 * address. Frames and new windows show pages of others and have none. The WebView has to allow local storage, the
 * camera, videos inside the page (iPhones show the camera's picture as one), the choice of files, and new windows for
 * pages outside the app. Addresses with `tel:`, `mailto:` or `sms:` are for the phone to open, and must not take the
 * page's place. A link to the client that the phone hands over is loaded as the page's address. Some lead on to the
 * platform's login page, which has to stay in this WebView, or the login never comes back. To enlarge type as the
 * phone's setting says, the shell sets the `font-size` of the page's `html` element, 16 px by default. What Android's
 * WebView enlarges by itself overlaps, as it has no limits: its text zoom has to stay at 100 %. Without network the
 * page itself can't come, and WebViews stay blank: then the shell says so, and offers to load it again.
 */
export interface PhoneShell {
  device: {
    /** Of the installed package. */
    version: string
    platform: 'android' | 'ios'
    model: string
    /** Height of the phone's own bar in CSS pixels, where it lies over the page. 0 on iPhones, whose WebView tells it. */
    statusBar: number
    /** Leads to where the phone's settings say what this app may use. */
    openSettings: () => void
  }
  /**
   * Those of the certificate vendors, by the names in `packages_certificate/vendors.ts`. `protocol.ts` beside it tells
   * what they are asked to do.
   */
  plugins: Record<string, NativePlugin>
  /** The id under which the push service reaches this phone. The answer may wait until there is one. */
  pushId: () => Promise<string>
  /** Shows a message among the phone's notifications. */
  notify: (message: PushMessage) => void
  /**
   * What `keepPassword` was given last. The shell sets it each time the page loads, because the client takes it out of
   * this record as it starts, and sometimes reloads the page by itself.
   */
  password?: string
  /** Keeps a password in a safe place. Without one, what was kept is forgotten. */
  keepPassword: (password?: string) => void
  /** Opens a file with another program, which its name alone decides on. Tells whether there is one for it. */
  openFile: (content: Blob, name: string) => Promise<boolean>
  /** Keeps a picture in the phone's album. */
  savePicture: (content: Blob, name: string) => void
  /** Looks for a newer version of the app, and offers to install it. Called when the login screen first shows. */
  checkUpgrade: () => void
  /** Closes the app. */
  leave: () => void
  /**
   * Called at each start of the client, with what it does for the shell until the page is left. Before that, and on the
   * platform's login page, the shell itself answers the back key: it loads the client's address again.
   */
  ready: (client: PhoneClient) => void
}

export interface PhoneClient {
  /** The phone's back key was pressed. The WebView's own way back is not to be used. */
  back: () => void
  /**
   * The notification of a todo was tapped. It opens over what is there, once nothing is being asked, scanned or sent
   * and its person has logged in.
   */
  openTodo: (todo: Todo) => void
  /** A push message has come while the app is in front, where phones show none by themselves. */
  received: (message: PushMessage) => void
}

/** A browser has none of it. There the client does what it can. */
export const phoneShell: Partial<PhoneShell> = (globalThis as { phoneShell?: PhoneShell }).phoneShell ?? {}
