import type { VideoEnum } from '../config/ids';
import { SdkReporterIns } from '../framework/records/sdkReporterIns';
import { sdkImpl } from './bridge/sdkBridge';

/** Steps of the start and the login. */
export const SdkReportType = {
  initEngine: 'initEngine',
  getWxOpenIdSucess: 'getWxOpenIdSucess',
  perlogin: 'perlogin',
  loading10: 'loading10',
  loading80: 'loading80',
  register: 'register',
  idVerifySucess: 'idVerifySucess',
  agreeStoragePrivacy: 'agreeStoragePrivacy',
} as const;

export const TA_UserReport_Type = { userSetOnce: 'userSetOnce', userSet: 'userSet', userAdd: 'userAdd' } as const;

/** What players do in the game; see `reportEvent`. */
export const TA_ReportEvent = {
  login: 'login',
  last_login_time: 'last_login_time_new',
  channel: 'channel',
  bind_account: 'bind_account',
  user_level: 'user_level',
  current_level: 'current_level',
  diamond_flow: 'diamond_flow',
  coin_flow: 'coin_flow',
  water_flow: 'water_flow',
  speed_flow: 'speed_flow',
  coupon_flow: 'coupon_flow',
  get_flower: 'Get_flower',
  get_vase: 'Get_vase',
  guide: 'guide',
  New_Complete: 'tutorial_complete',
  daily_tasks: 'daily_tasks',
  Activity: 'activity',
  club: 'club',
  gt_ad_button_show: 'gt_ad_button_show',
  gt_ad_button_click: 'gt_ad_button_click',
  ad_free: 'ad_free',
  purchase: 'purchase',
  First_payment: 'First_payment',
  Flower_UP: 'flowers_up',
  land_up: 'land_up',
  Table: 'Table',
  Flower_Arrangement: 'flower_arrangement',
  Cultivation: 'Cultivation',
  Flower_Order: 'flower_order',
} as const;

export type SdkRecord =
  | { state: 'custom'; event: string; value?: object }
  | { state: 'userReport'; type: keyof typeof TA_UserReport_Type; event: string; value: unknown };

/** Hands one record to the analytics behind the bridge. */
export function sdkReport(record: SdkRecord): void {
  sdkImpl()?.sdkAnalysisReport(JSON.stringify(record));
}

/** Reports one step of the start or the login. */
export function reportStep(event: keyof typeof SdkReportType, value?: object): void {
  sdkReport({ state: 'custom', event: SdkReportType[event], value });
}

export function reportEvent(event: keyof typeof TA_ReportEvent, value: object): void {
  SdkReporterIns.me.reportAnalytics_Event(TA_ReportEvent[event], value);
}

/** A video that is offered: its number, and where in the game that is. */
export interface VideoPlace {
  readonly id: (typeof VideoEnum)[keyof typeof VideoEnum];
  readonly kind: string;
  readonly name: string;
}

export function reportVideo(what: 'show' | 'click', { id, kind, name }: VideoPlace): void {
  reportEvent(`gt_ad_button_${what}`, { ad_type: String(id), ad_position_type: kind, ad_position: name });
}
