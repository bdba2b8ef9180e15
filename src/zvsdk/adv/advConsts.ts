/** Types of ads, as settings, limits and counters write them. */
export const typeExp = { inter: 'interstitial', banner: 'banner', embed: 'embedded', video: 'video', url: 'url', paster: 'paster' } as const;
export type AdvType = (typeof typeExp)[keyof typeof typeExp];
export const advTypes = Object.values(typeExp);

/** When an ad with a reward gives it. */
export const rewardType = { show: 'show', click: 'click' } as const;
export type RewardType = keyof typeof rewardType;

export const ADV_PRELOAD_STATE = { NOAD: 0, LOADING: 1, READY: 2 } as const;
export type PreloadState = (typeof ADV_PRELOAD_STATE)[keyof typeof ADV_PRELOAD_STATE];

export const ADV_RESULT_CODE_SUCCESS = 1;
export const ADV_RESULT_CODE_FAILED = 0;
export const ADV_NATIVE_RESULT_MSG_SUCCESS = '原生广告展示成功';
/** The sum of all weights. An ad with this weight is always drawn, and those behind it never. */
export const ADV_MUST_DEFAULT_WEIGHT = 100;
/** Seconds until a request fails, if the settings name none. */
export const ZV_ADV_DEFAULT_TIMEOUT_TIME = 30;

/** Events that are counted: show requested, shown, clicked, failed. */
export const countPoints = ['rc', 'sc', 'cc', 'fc'] as const;
export type CountPoint = (typeof countPoints)[number];
/** Names of the counters, as the conditions of schemes and templates write them: `type_video_sc < 3`. */
export const counterKey = {
  type: (type: string, point: CountPoint): string => `type_${type}_${point}`,
  template: (templateId: string, point: CountPoint): string => `template_${templateId}_${point}`,
};

export interface AdvError {
  code: string;
  msg: string;
}
/** An open request: what the game sent, and what the slot has added. */
export interface AdvData {
  advId?: string;
  userData?: unknown;
  tag?: string;
  type?: AdvType | '';
  rewardType?: RewardType | '';
  layout?: object;
}

/** One way to fill a slot. `exp`: the condition under which it is used. */
export interface AdvScheme {
  exp?: string;
  weight: number;
  tids: (string | number)[];
  /** Weights of the templates in `tids`, in the same order. A template without one can load, but is never drawn. */
  tidWeights: number[];
}
/** Ads of one class. One of its arguments is drawn by weight. */
export interface AdvTemplate {
  templateId: string;
  type: AdvType;
  rewardType?: RewardType;
  /** Name of an ad class that a module can make. */
  moduleName: string;
  args: string[];
  argWeights: number[];
  loadType?: string;
  exp?: string;
  /** Least milliseconds between two tries. */
  rcd?: number;
}
/** The setting `t_sdk_adv_setting`. */
export interface AdvSetting {
  slots: { advId: string; type: AdvType; groupId?: string; subAids?: string[]; rcd?: number; schemes: AdvScheme[] }[];
  templates: AdvTemplate[];
  /** By class and argument, joined by "_": least milliseconds between two loads. */
  loadCds?: Record<string, number>;
}
