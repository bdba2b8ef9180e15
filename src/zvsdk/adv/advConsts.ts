/** Kinds of ads. Settings, limits and counters use the same texts. */
export const typeExp = { inter: 'interstitial', banner: 'banner', embed: 'embedded', video: 'video', url: 'url', paster: 'paster' } as const;
export type AdvType = (typeof typeExp)[keyof typeof typeExp];
export const advTypes = Object.values(typeExp);

/** When a rewarded ad earns its reward. */
export const rewardType = { show: 'show', click: 'click' } as const;
export type RewardType = keyof typeof rewardType;

export const ADV_PRELOAD_STATE = { NOAD: 0, LOADING: 1, READY: 2 } as const;
export type PreloadState = (typeof ADV_PRELOAD_STATE)[keyof typeof ADV_PRELOAD_STATE];

export const ADV_RESULT_CODE_SUCCESS = 1;
export const ADV_RESULT_CODE_FAILED = 0;
export const ADV_NATIVE_RESULT_MSG_SUCCESS = '原生广告展示成功';
/** The sum of all weights: an ad that has it alone is always drawn, what lies beyond it never. */
export const ADV_MUST_DEFAULT_WEIGHT = 100;
/** In seconds, where the settings say nothing. */
export const ZV_ADV_DEFAULT_TIMEOUT_TIME = 30;

/** Moments that are counted: show requested, shown, clicked, failed. */
export const countPoints = ['rc', 'sc', 'cc', 'fc'] as const;
export type CountPoint = (typeof countPoints)[number];
/** Names of the counters, as the expressions of schemes and templates write them: `type_video_sc < 3`. */
export const counterKey = {
  type: (type: string, point: CountPoint): string => `type_${type}_${point}`,
  template: (templateId: string, point: CountPoint): string => `template_${templateId}_${point}`,
};

export interface AdvError {
  code: string;
  msg: string;
}
/** An open request on its way: what the game sent, and what the slot has found out about it. */
export interface AdvData {
  advId?: string;
  userData?: unknown;
  tag?: string;
  type?: AdvType | '';
  rewardType?: RewardType | '';
  layout?: object;
}

/** One way to fill a slot; `exp` says when it holds. */
export interface AdvScheme {
  exp?: string;
  weight: number;
  tids: (string | number)[];
  /** Beside `tids`. A template without one holds but is never drawn. */
  tidWeights: number[];
}
/** Ads of one class, drawn by weight among their arguments. */
export interface AdvTemplate {
  templateId: string;
  type: AdvType;
  rewardType?: RewardType;
  /** An ad class that some module can make. */
  moduleName: string;
  args: string[];
  argWeights: number[];
  loadType?: string;
  exp?: string;
  /** Milliseconds between two tries. */
  rcd?: number;
}
/** The setting `t_sdk_adv_setting`. */
export interface AdvSetting {
  slots: { advId: string; type: AdvType; groupId?: string; subAids?: string[]; rcd?: number; schemes: AdvScheme[] }[];
  templates: AdvTemplate[];
  /** Class and argument, joined by "_" → milliseconds between two loads. */
  loadCds?: Record<string, number>;
}
