/*
 * Runs one ad request at a time for one place. `openAdv` draws a scheme and collects its
 * templates, `showNextAdv` works through them until an ad object accepts, and the events of that
 * object, passed on by the manager, answer the request and finally free the slot. `openingInfo` is
 * the state they share: it is set before the first draw, stays while the ad is on the screen, and
 * is null again after a failure or close. Separately, the slot derives a load state from the ads
 * that its valid schemes could show.
 */
import { platform } from '@/engine/platform/platform';
import { perRun } from '../perRun';
import { ZVConfig } from '../ZVConfig';
import { ZVLog } from '../ZVLog';
import type { ZVSdkManager } from '../ZVSdkManager';
import { ZVTools } from '../ZVTools';
import {
  ADV_MUST_DEFAULT_WEIGHT,
  ADV_PRELOAD_STATE,
  type AdvData,
  type AdvError,
  type AdvScheme,
  type AdvTemplate,
  type AdvType,
  type PreloadState,
  rewardType,
  typeExp,
  ZV_ADV_DEFAULT_TIMEOUT_TIME,
} from './advConsts';
import type { ZVAdvItem } from './ZVAdvItem';
import type { ZVAdvManager } from './ZVAdvManager';
import type { ZVAdvObjectBase } from './ZVAdvObjectBase';

/**
 * Lives from `openAdv` until `giveUp` or `onAdvObjectLifeCycleFail` drops it; `candidates` shrinks
 * with each template that is tried.
 */
interface Opening {
  data: AdvData;
  /**
   * Holds the timeout timer and the flag `bOpenAdvResultResponsed`, which keeps a request from
   * being answered twice.
   */
  item: ZVAdvItem;
  /** Templates that weren't tried yet, with their weights. */
  candidates: { template: AdvTemplate; weight: number }[];
  tid: string;
  /** Key of the ad that was asked to show. */
  advTemplateItemName: string;
}

/** By template: when it was last tried, in milliseconds. All slots share it. */
const tid_lastRequestTime = perRun(() => new Map<string, number>());

/** A place for an ad. It draws a scheme, then one template after the other until an ad can show, and follows that until it is closed. */
export class ZVAdvSlot {
  /**
   * Filled only by `refreshValidAdvKeys`, so a condition that starts or stops holding changes the
   * list at the next call, not at once.
   */
  validAdvKeys: string[] = [];
  /** The open request; null when no ad is asked for or shown. */
  openingInfo: Opening | null = null;
  /**
   * Stays set after `openingInfo` is dropped; `earns` reads it to find the reward type, also for a
   * click that comes later.
   */
  showTid = '';
  private _preLoadState: PreloadState = ADV_PRELOAD_STATE.NOAD;

  constructor(
    private readonly sdk: ZVSdkManager,
    readonly advId: string,
    private readonly schemes: readonly AdvScheme[],
    readonly subAids: readonly string[] = [],
    readonly rcd = 0,
  ) {}

  private get manager(): ZVAdvManager {
    return this.sdk.advManager;
  }
  get preLoadState(): PreloadState {
    return this._preLoadState;
  }
  /** Type of the ad that is being asked for or shown; '' for none. */
  get openType(): AdvType | '' {
    return (this.openingInfo?.advTemplateItemName && this.openingInfo.data.type) || '';
  }

  // ——— ads that could be shown

  /** Schemes whose condition holds. Those that always win come first, beginning with the last of them. */
  getValidSchemes(): AdvScheme[] {
    // If A and B always win and C and D don't, the schemes A, C, B, D come out as B, A, C, D.
    const valid: AdvScheme[] = [];
    for (const scheme of this.schemes) {
      if (scheme.weight <= 0 || !this.manager.expManager.calcExp(scheme.exp)) continue;
      if (scheme.weight === ADV_MUST_DEFAULT_WEIGHT) valid.unshift(scheme);
      else valid.push(scheme);
    }
    return valid;
  }
  getValidTemplates({ tids = [], tidWeights = [] }: AdvScheme): AdvTemplate[] {
    return tids.flatMap((id, i) => {
      const template = this.manager.getTemplateObjByTid(String(id));
      if (!template) {
        console.warn(`ZVAdvSlot-getValidTemplates:广告位【${this.advId}】对应的模板【${id}】不存在模板对象，需检查模板列表中是否配置该模板id`);
        return [];
      }
      return (tidWeights[i] ?? 1) > 0 && this.manager.expManager.calcExp(template.exp) ? [template] : [];
    });
  }
  private getShowScheme(): AdvScheme | undefined {
    // Schemes without a usable template are removed before the draw, otherwise one of them could
    // win and the request would fail although another scheme had an ad.
    const schemes = this.getValidSchemes().filter((scheme) => this.getValidTemplates(scheme).length > 0);
    return draw(schemes, (scheme) => scheme.weight);
  }
  /** Draws an ad of a template, among those that are loaded if there are any. */
  private calcValidObjectByTemplateId(template: AdvTemplate): ZVAdvObjectBase | undefined {
    const objects = this.manager.getAdvObjsByTid(template.templateId);
    const ready = objects.filter((object) => object.preLoadState === ADV_PRELOAD_STATE.READY);
    // If nothing is loaded, all objects take part, so `showAdv` may be called on an ad that isn't
    // ready and has to cope with that, for example by `advSkip`.
    return draw(ready.length ? ready : objects, ({ advKey }) => {
      // When an argument is repeated, its last weight counts: `args` a, b, a with `argWeights` 1,
      // 2, 3 give the one object for a the weight 3.
      const at = template.args.findLastIndex((arg) => `${template.moduleName}_${arg}` === advKey);
      return template.argWeights[at] ?? 0;
    });
  }

  // ——— opening

  openAdv(item: ZVAdvItem, data: AdvData): void {
    this.openingInfo = { data, item, candidates: [], tid: '', advTemplateItemName: '' };
    const scheme = this.getShowScheme();
    if (!scheme) {
      this.giveUp(data, `广告位[${this.advId}]未获取到有效策略`);
      return;
    }
    this.openingInfo.candidates = this.getValidTemplates(scheme).map((template) => ({
      template,
      weight: Number(scheme.tidWeights[scheme.tids.findIndex((id) => String(id) === template.templateId)] ?? 0),
    }));
    this.showNextAdv(data);
  }

  private showNextAdv(data: AdvData, error?: AdvError): void {
    const opening = this.openingInfo!;
    // Each call takes one candidate away, so the recursion ends at the latest when the list is
    // empty. The error of a skip reaches the answer only if no candidate was left after it.
    const chosen = draw(opening.candidates, ({ weight }) => weight);
    if (!chosen) {
      this.giveUp(data, `广告位[${this.advId}]无有效模板展示`, error);
      return;
    }
    // Compares entries, not templates: if a scheme names a template twice, the other entry stays.
    opening.candidates = opening.candidates.filter((candidate) => candidate !== chosen);
    const { template } = chosen;
    opening.tid = this.showTid = template.templateId;
    const hindrance = this.hindranceOf(template);
    const object = hindrance ? undefined : this.calcValidObjectByTemplateId(template);
    if (!object) {
      ZVLog.console.warn(`ZVAdvSlot-showNextAdv:广告位[${this.advId}]`, hindrance || `当前展示模板【${template.templateId}】未获取到可用广告对象`);
      this.showNextAdv(data);
      return;
    }
    if (template.type === typeExp.video) this.reportVideoClick(data.tag ?? '');
    // Set before `showAdv`, because an ad may answer within that call and its events need the key.
    opening.advTemplateItemName = object.advKey;
    // Writes into the request's own data, which is where `openType` looks and what the answers to
    // the game carry.
    Object.assign(data, { type: template.type, rewardType: template.rewardType ?? '' });
    // From here the order matters: the timer has to run before `showAdv`, since an ad that shows
    // at once stops it in `onAdvObjectLifeCycleShow`. Started afterwards, it would run on under an
    // ad that is already visible.
    this.manager.onAdvObjectLifeCycleShowRequest(object.advKey, data);
    // A platform that never answers would block the slot for ever, and let the player wait.
    opening.item.startimeoutTimer(ZVConfig.getNumber('i_sdk_adv_request_timeout') || ZV_ADV_DEFAULT_TIMEOUT_TIME);
    try {
      object.showAdv(data);
    } catch (error) {
      console.error(`${object.advKey} can not show`, error);
      // An exception ends the request like a reported failure; the remaining templates aren't
      // tried.
      this.manager.onAdvObjectLifeCycleFail(object.advKey, { code: '', msg: String(error) }, data);
    }
  }

  /** Why a template can't show now; '' if it can. */
  private hindranceOf({ templateId, type, rcd = 0 }: AdvTemplate): string {
    const { manager } = this;
    const now = platform.now();
    // `platform.now()` and the configured pauses are in milliseconds, `sdkInitTime` and the
    // trigger log in seconds, hence the divisions.
    if (now / 1000 - manager.sdkInitTime < manager.getLaunchCdByType(type) / 1000) return `广告${type}处于启动请求cd中`;
    const rest = manager.getAdvTypeCd(type) / 1000;
    const since = now / 1000 - manager.getAdvTypeLastTriggerTimeLog(type);
    // The end of the pause is still barred: with 30,000 ms, an ad is refused after exactly 30 s
    // and allowed after 30.5 s. A pause of 0 turns the check off, as does a daily limit of 0
    // below.
    if (rest > 0 && since <= rest) return ZVTools.format('广告类型[%s]cd中，请%d后再试', type, rest - since);
    const limit = manager.getAdvTypeDailyLimit(type);
    const today = manager.getAdvTypeDailyCountLog(type);
    if (limit > 0 && today >= limit) return ZVTools.format('广告类型[%s]今日已播放%d次，限制%d次。无法播放。', type, today, limit);
    if (manager.isAdvTypeOpened(type)) return '一个广告类型，同一时间只允许启动一个广告';
    const last = tid_lastRequestTime().get(templateId) ?? 0;
    if (now - last < rcd) return `当前展示模板【${templateId}】in rcd`;
    // Must stay the last step: the time is recorded only for a template that passed every check,
    // so a refused attempt doesn't prolong its `rcd`.
    tid_lastRequestTime().set(templateId, now);
    return '';
  }

  private giveUp(data: AdvData, msg: string, error: AdvError = { code: '', msg }): void {
    ZVLog.console.warn(`ZVAdvSlot:${msg}`);
    // Cleared before the answer goes out, so that a game which asks again from within the answer
    // finds the slot free.
    this.openingInfo = null;
    this.manager.responseOpenAdvResult(data, 0, error);
  }

  private reportVideoClick(tag: string): void {
    const { statisManager } = this.sdk;
    if (this.manager.isFirstPlayVideo) {
      // Cleared whether or not the time limit is met, so a late first video doesn't leave the
      // extra report to the second one.
      this.manager.isFirstPlayVideo = false;
      const seconds = Math.floor(ZVTools.time() - this.manager.sdkInitTime);
      if (seconds < ZVConfig.getNumber('t_sdk_miniplay_game_adv_point_first_click_event_report_time_limit'))
        statisManager.postToChannel([ZVConfig.get('s_sdk_miniplay_game_adv_point_first_click_event_id'), tag, String(seconds)]);
    }
    statisManager.postToChannel([ZVConfig.get('s_sdk_miniplay_game_click_video_event_id'), tag]);
  }

  /**
   * Answers by itself only when there is nothing to close. Otherwise the ad object has to send the
   * answer, and `openingInfo` stays until its close event arrives.
   */
  closeAdv(data: AdvData): void {
    const object = this.manager.getAdvObjectByAdvKey(this.openingInfo?.advTemplateItemName ?? '');
    if (!object) this.manager.responseCloseAdvResult(data, 0, 'advobject未找到');
    else if (!object.isOpened) this.manager.responseCloseAdvResult(data, 0, '广告未展示');
    else object.closeAdv(data);
  }

  // ——— events of the ad; ignored once the request has failed

  private earns(kind: keyof typeof rewardType): boolean {
    return this.manager.getRewardTypeByTemplateId(this.showTid) === rewardType[kind];
  }
  onAdvObjectLifeCycleShow(msg: string, data: AdvData): void {
    const opening = this.openingInfo;
    // Drops a second show event and one that comes after the request was answered otherwise.
    // `openingInfo` isn't cleared here, which keeps the slot busy while the ad is visible.
    if (!opening || opening.item.bOpenAdvResultResponsed) return;
    opening.item.bOpenAdvResultResponsed = true;
    opening.item.stopTimeoutTimer();
    this.manager.responseOpenAdvResult(data, 1, { code: '', msg });
    if (this.earns('show')) this.manager.responseRewardAdvResult(data, 1, msg);
  }
  onAdvObjectLifeCycleClick(msg: string, data: AdvData): void {
    this.manager.responseClickAdvResult(data, 1, msg);
    if (this.earns('click')) this.manager.responseRewardAdvResult(data, 1, msg);
  }
  onAdvObjectLifeCycleSkip(data: AdvData, error: AdvError): void {
    if (!this.openingInfo) return;
    // Without the key, `openType` reports no type, so the slot doesn't count as showing the
    // skipped ad while the next template is checked.
    this.openingInfo.advTemplateItemName = '';
    this.showNextAdv(data, error);
  }
  onAdvObjectLifeCycleFail(error: AdvError, data: AdvData): void {
    const opening = this.openingInfo;
    this.openingInfo = null;
    // An ad that was shown before has its answer already; then only the slot is freed. An ordinary
    // close takes this path too.
    if (opening && !opening.item.bOpenAdvResultResponsed) this.manager.responseOpenAdvResult(data, 0, error);
  }
  /** A video that was closed before its end gets an answer, too. */
  onAdvObjectLifeCycleClose(): void {
    if (this.openingInfo) this.onAdvObjectLifeCycleFail({ code: '', msg: '广告没有看完' }, this.openingInfo.data);
  }

  // ——— loaded ads

  refreshValidAdvKeys(): void {
    const schemes = this.getValidSchemes();
    // Without a valid scheme the previous keys remain in force.
    if (schemes.length === 0) return;
    // Takes the templates of all valid schemes, because which one wins is drawn only when an ad is
    // opened.
    const templates = schemes.flatMap((scheme) => this.getValidTemplates(scheme));
    this.validAdvKeys = [...new Set(templates.flatMap(({ templateId }) => this.manager.getAdvKeysByTemplateId(templateId)))];
  }
  onAdvObjectPreloadStateChanged(advKey: string): void {
    if (this.validAdvKeys.includes(advKey)) this.refreshPreloadState();
  }
  refreshPreloadState(): void {
    const states = this.validAdvKeys.map((key) => this.manager.getAdvObjectByAdvKey(key)?.preLoadState ?? ADV_PRELOAD_STATE.NOAD);
    // The highest state among the ads counts for the slot. NOAD as the first argument also covers
    // an empty list, for which `Math.max` alone would give -Infinity.
    this._preLoadState = Math.max(ADV_PRELOAD_STATE.NOAD, ...states) as PreloadState;
    this.manager.onAdvSlotPreloadStateChanged(this.advId);
  }
}

const draw = <T>(list: readonly T[], weigh: (one: T) => number): T | undefined => {
  const at = ZVTools.calcWheelTargetByArray(list.map(weigh), ADV_MUST_DEFAULT_WEIGHT);
  // Compared with undefined because index 0 is a valid result.
  return at === undefined ? undefined : list[at];
};
