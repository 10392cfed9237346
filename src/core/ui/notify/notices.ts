/** What comes with a notification, by its text; all others come alone. Each feature adds its own. */
export interface NoticeData {
  GAMELIFE_CHANGE: boolean;
  MODULE_REMOVELAYER: number;
  /** The video whose reward doesn't come. */
  VIDEO_FAIL: number | undefined;
}

/** What whoever sends a notification hands over. */
export type Sent<Name> = Name extends keyof NoticeData ? Given<NoticeData[Name]> : [];
type Given<Data> = undefined extends Data ? [data?: Data] : [data: Data];

/** What its listeners get: a list comes as separate arguments. */
export type Heard<Name> = Name extends keyof NoticeData
  ? NoticeData[Name] extends readonly unknown[]
    ? NoticeData[Name]
    : Given<NoticeData[Name]>
  : [];
