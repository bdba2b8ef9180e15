import { tween } from '@/engine/tween';
import type { Cure } from '@/world/role/mgrPlayerState';
import { E_PLAYER_STATE, type PlayerState } from '@/zvframework/Const';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCureDialog.prefab';

const VIDEO = 'video_cure';
const TOP = 163;

interface Treatment {
  type: PlayerState;
  free: string;
  well: string;
  paid: string;
  poor: string;
}
/** Treatments, in the order in which the dialog lists them. */
const treatments: readonly [Treatment, Treatment, Treatment] = [
  {
    type: E_PLAYER_STATE.feel,
    free: '心理状态得以治疗,免费',
    well: '心理状态良好',
    paid: '心理状态得以治疗',
    poor: '你没有钱, 医院对你的心理进行了人道主义帮助！',
  },
  {
    type: E_PLAYER_STATE.healthy,
    free: '打点滴恢复身体健康,免费',
    well: '健康状态良好',
    paid: '打点滴恢复身体健康',
    poor: '你没有钱, 医院给你吃了一点感冒药!',
  },
  {
    type: E_PLAYER_STATE.full,
    free: '输入葡萄糖补充身体营养,免费',
    well: '身体营养状况良好',
    paid: '输入葡萄糖补充身体营养',
    poor: '你没有钱, 医院给你喝了一点汤!',
  },
];
const sayOf = (treatment: Treatment, { bGood, money }: Cure, bFree: boolean): string =>
  bFree ? treatment.free : !bGood ? treatment.poor : money > 0 ? `${treatment.paid}, 金钱-${money}` : treatment.well;

/** Shows what the hospital did after the player fainted. It changes nothing itself: its opener charges and heals in `fOnCure`. */
export class vCureDialog extends dialog<typeof prefab, { fOnCure(bAdCure: boolean): void }>() {
  override bFullScreen = true;
  private bAdCure = false;
  private bCured = false;

  constructor(context?: { fOnCure(bAdCure: boolean): void } & DialogContext) {
    super({ fOnCure: () => {}, ...context, bImmediately: true });
  }
  override getShadowOpacity(): number {
    return 0;
  }

  override onResourceLoaded(): void {
    this.nodeResource!.opacity = 0;
    // The sheet with the treatments hangs below the sign and is as high as its text.
    const hang = () => this.nodeSheet.setPosition(this.nodeSheet.x, TOP - this.nodeSheet.height / 2);
    this.nodeSheet.on('size-changed', hang);
    hang();
    this.nodeFail.active = false;
    tween(this.nodeResource!)
      .to(0.5, { opacity: 255 })
      .call(() => CustomTween.stamp(this.nodeFail))
      .start();
    for (const n of [1, 2, 3] as const) this[`nodelabel${n}`].active = false;
    this.buttonClose.node.active = false;
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === VIDEO && this.cure(true),
    });
    const bFree = game.mgrPlayerState.isCureFree();
    if (bFree || !game.mgrAd.preCheckCanTriggerAdEvent(VIDEO)) {
      this.cure(bFree);
      return;
    }
    const price = game.mgrPlayerState.getCurStyle().reduce((sum, { money }) => sum + money, 0);
    this.labelSelf.string = price > 0 ? `自己付 ${formatNumToStr(price)} 元` : '兜里没钱，随便治治';
    game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
    tween(this.nodeAd).to(0.5, { scale: 1.05 }).to(0.5, { scale: 0.95 }).repeat().start();
  }

  private cure(bFree: boolean): void {
    if (this.bCured) return;
    this.bCured = true;
    this.bAdCure = bFree;
    if (bFree) game.mgrPlayerState.setCureFree(true);
    this.labelHello.node.active = false;
    this.nodeAd.active = false;
    this.buttonSelf.node.active = false;
    this.buttonClose.node.active = true;
    const cures = game.mgrPlayerState.getCurStyle();
    for (const [i, treatment] of treatments.entries()) {
      const n = (i + 1) as 1 | 2 | 3;
      this[`labelTip${n}`].string = sayOf(treatment, cures[treatment.type - 1]!, bFree);
      this[`nodelabel${n}`].active = true;
    }
  }

  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(VIDEO);
  }
  onTouchButtonSelf(): void {
    this.cure(false);
  }
  override onTouchButtonClose(): void {
    if (this.bClosing) return;
    this.closeDialog();
    this.context.fOnCure(this.bAdCure);
  }
}
