import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { Once } from '@/zvframework/Once';
import { randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vEngineeringLongTermSelectDialog.prefab';
import type { vEngineeringSelectItem } from './vEngineeringSelectItem';

const FREE = 'video_refresh_tool';
/** Budget of the store for a day, and how much each phase adds. */
const BUDGET = { least: 100, phase: 20 };

/** The store of the long project: before a day begins, the player looks at the weather and packs tools. */
export class vEngineeringLongTermSelectDialog extends dialog<typeof prefab, { fOnClick?: (chosen: Record<number, number>) => void }>() {
  private readonly chosen: Record<number, number> = {};
  /** Tools from videos: putting them back adds nothing to the budget. */
  private readonly given: Record<number, number> = {};
  private budget = BUDGET.least + BUDGET.phase * game.mgrContracter.getCurLongTermPhase();
  private readonly items: vEngineeringSelectItem[] = [];
  private readonly packed = new Once();

  override onResourceLoaded(): void {
    this.showSky();
    for (const id of this.tools) {
      const item = game.mgrDirector.createView('vEngineeringSelectItem', {
        fOnClick: (itemId: number, bMore?: boolean) => (bMore ? this.take(itemId) : this.putBack(itemId)),
      }) as vEngineeringSelectItem;
      this.nodeItems.addChild(item.setContentSize(142, 170));
      this.items.push(item);
      item.fillData(id, this.chosen);
    }
    this.showBudget();
    this.buttonAd.node.active = game.mgrAd.preCheckCanTriggerAdEvent(FREE);
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onMsgAdvSuc });
  }
  private get tools(): number[] {
    return Object.values(cfg.get_contracter_move_brick_buff_db_map())
      .filter(({ bLongTerm }) => bLongTerm)
      .map(({ id }) => id);
  }
  private showSky(): void {
    const { mgrWeather } = game;
    this.labelWeather.string = mgrWeather.getWeatherName();
    this.labelTemp.string = `${mgrWeather.getCurWeater().temp}°C`;
    const later = mgrWeather.getLaterWeathers();
    const wet = later.find(({ weather }) => /RAIN|SNOW/.test(weather));
    const hot = later.find(({ temp }) => temp >= 30);
    this.labelLater.string = wet ? `${wet.hour}点以后要湿鞋` : hot ? `${hot.hour}点以后晒得慌` : '一天都是好天';
    if (wet) this.keeper.say('姜茶趁雨前喝，雨后那叫药。');
    else if (hot) this.keeper.say('绿豆汤带上，太阳不讲情面。');
  }

  // ——— choice of tools

  private take(itemId: number): void {
    const { budget } = cfg.get_contracter_move_brick_buff_db(itemId)!;
    if (budget > this.budget) {
      game.mgrTip.showMsgTip('领不了这么多，先放回去一件');
      return;
    }
    this.budget -= budget;
    this.change(itemId, 1);
  }
  private putBack(itemId: number): void {
    const given = this.given[itemId] ?? 0;
    if ((this.chosen[itemId] ?? 0) > given) this.budget += cfg.get_contracter_move_brick_buff_db(itemId)!.budget;
    else this.given[itemId] = given - 1;
    this.change(itemId, -1);
  }
  private change(itemId: number, by: number): void {
    this.chosen[itemId] = (this.chosen[itemId] ?? 0) + by;
    this.items.find((item) => item.itemId === itemId)?.fillData(itemId, this.chosen);
    this.showBudget();
  }
  private showBudget(): void {
    this.labelBudget.string = String(this.budget);
  }

  /** Shows a video that gives a random tool. */
  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(FREE, { itemId: randomOne(this.tools) }, true);
  }
  private onMsgAdvSuc({ adEventId, userData }: VideoSeen<{ itemId?: number }>): void {
    const tool = this.tools.find((id) => id === userData?.itemId);
    if (!tool || ![FREE, cfg.get_contracter_move_brick_buff_db(tool)!.advId].includes(adEventId)) return;
    this.given[tool] = (this.given[tool] ?? 0) + 1;
    this.change(tool, 1);
    if (adEventId === FREE) this.buttonAd.node.active = false;
  }

  // ——— leaving for work

  onTouchButtonOk(): void {
    this.pack();
    this.closeDialog();
  }
  /** When something else closes the store, the day begins with what has been packed. */
  override onForcedClose(): void {
    this.pack();
  }
  private pack(): void {
    this.packed.run(() => this.context.fOnClick?.(this.chosen));
  }
}
