import type { ItemReason } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { keys } from '@/kit/keys';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { SOUND } from '@/zvframework/sounds';
import { randomFloat, randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { catchLateKey } from '@/zvframework/view/lateTap';
import { dialog, dialogOn } from '@/zvframework/view/view';
import type { TicketScreen } from './paper';
import type { ScratchArea } from './scratch/ScratchArea';

export interface TicketContext {
  /** Whether the ticket was bought at the counter, so that another one can follow. */
  bShowAgain?: boolean;
}

const COINS = 10;
/** Seconds after the last scratch in which keys press nothing. */
const KEY_PAUSE = 3;
/** The amount of scratching after which a crumb falls. Each touch adds 5. */
const CRUMB_EACH = 16;
const MAX_CRUMBS = 70;
/** The sound of scratching, and the milliseconds between two of them. */
const SCRATCH = { sound: SOUND.grillSpice, every: 170 } as const;
const says = {
  before: ['我不看，你说。', '轻点刮，它在睡。', '刮吧刮吧，咱俩谁跟谁。'],
  won: ['请客？你请客？', '我就说这张手气好！', '中了？我看看我看看！'],
  lost: ['……它们睡得真香。', '下一张，下一张一定。', '我也没中过。我是卖的。'],
} as const;

/** Common parts of all scratch tickets: the silver, the growing sum, and the buttons at the end. */
abstract class TicketDialog extends dialog<TicketScreen, TicketContext>() {
  override readonly keptBy = 'mgrLottery';
  protected totalIncome = 0;
  protected curBonus = 0;
  protected bFinish = false;
  private bPaid = false;
  private crumbLeft = 0;
  private lastScratch = 0;
  private readonly crumbs: Node[] = [];
  private readonly areas: ScratchArea[] = [];

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.labelSays.string = randomOne(says.before)!;
    this.buttonClose.node.active = false;
    this.nodeButtonLayout.active = false;
    this.labelRaward.string = '0';
    this.nodePaper.isKeyStop = true;
    registerTouchHandler(this.nodePaper, (touch) => {
      this.onTouchLayerShadow(touch);
      // Keys can't draw lines, so each press scratches off a whole strip.
      if (touch.isClick() && keys.bUsed) this.areas.find(({ bFinish }) => !bFinish)?.rubStrip();
    });
  }

  // ——— scratching

  protected watch(area: ScratchArea): void {
    area.fOnRub = (at) => this.scratched(area.node, at);
    this.areas.push(area);
  }
  override onTouchLayerShadow(touch: Touch): void {
    for (const area of this.areas) area.touched(touch);
  }
  private scratched(area: Node, at: Point): void {
    const place = this.nodeCrumbs.toLocal(area.toWorld(at));
    this.nodeCoin.active = true;
    this.nodeCoin.setPosition(place.x, place.y);
    const now = platform.ticks();
    if (now - this.lastScratch > SCRATCH.every) {
      this.lastScratch = now;
      game.mgrSound.play(SCRATCH.sound);
    }
    this.crumbLeft -= 5;
    if (this.crumbLeft > 0) return;
    this.crumbLeft = CRUMB_EACH;
    // Once there are enough crumbs, the oldest one is moved here.
    const crumb = this.crumbs.length < MAX_CRUMBS ? this.nodeCrumbs.addChild(picture('game/scratch/crumb')) : this.crumbs.shift()!;
    this.crumbs.push(crumb);
    stopTweens(crumb);
    crumb.setPosition(place.x, place.y);
    crumb.angle = randomFloat(0, 360);
    crumb.scale = randomFloat(0.6, 1.3);
    tween(crumb)
      .to(0.35, { x: place.x + randomFloat(-34, 34), y: place.y - randomFloat(14, 52) }, ease.quadOut)
      .start();
  }
  protected putCoinAway(): void {
    this.nodeCoin.active = false;
  }
  /** Puts the golden star on a cell. */
  protected putOn(star: Node, who: Node): void {
    const at = star.parent!.toLocal(who.toWorld());
    star.setPosition(at.x, at.y);
    star.active = true;
  }

  // ——— the prize

  /** Id of the medal that still lies under its own silver; 0 for none. */
  protected get hiddenMedalId(): number {
    return 0;
  }
  /** Stores the prize, which is drawn before the player scratches, so that closing the game loses none of it. */
  protected keep(reason: ItemReason): void {
    const { bPaid, hiddenMedalId: medalId } = this;
    if (bPaid && medalId === 0) game.mgrShift.close('mgrLottery');
    else game.mgrShift.keep('mgrLottery', { ...game.mgrLottery.freshShift, won: bPaid ? 0 : this.totalIncome, medalId, reason });
  }
  /** Lets coins fly from an open cell to the sum. */
  protected countUp(from: Node, amount: number): void {
    if (amount <= 0) return;
    game.mgrTip.showGoldBoomTo(from.toWorld({ x: 0, y: 0 }), this.labelRaward.node.toWorld({ x: 0, y: 0 }), COINS, () => {
      if (!this.isValid) return;
      this.curBonus += amount;
      this.labelRaward.string = formatNumToStr(this.bFinish ? this.totalIncome : this.curBonus);
    });
  }
  /** Pays the prize, once. */
  protected pay(reason: ItemReason): void {
    if (this.bPaid) return;
    this.bPaid = true;
    this.keep(reason);
    this.labelSays.string = randomOne(this.totalIncome > 0 ? says.won : says.lost)!;
    if (this.totalIncome > 0) game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, this.totalIncome, reason);
  }
  protected showTotal(): void {
    const { node } = this.labelRaward;
    tween(node)
      .to(0.3, { opacity: 0 })
      .call(() => {
        this.labelRaward.string = formatNumToStr(this.totalIncome);
      })
      .to(0.3, { opacity: 255 })
      .start();
  }
  protected tell(points: number): void {
    game.mgrTip.showMsgTip(
      this.totalIncome > 0
        ? `恭喜中奖${formatNumToStr(this.totalIncome)}元(获得${points}个积分)`
        : `可惜,没中到奖,下次运气应该会很好(获得${points}个积分)`,
    );
    // Names these points, so that the player doesn't take them for those of the shop that exchanges points.
    const { lottery2Score, lottery2NeedScore } = game.mgrLottery;
    game.mgrTip.showMsgTip(`刮刮分${lottery2Score}/${lottery2NeedScore}，攒满找小贾换大刮刮`);
  }

  protected showWayOut(): void {
    this.putCoinAway();
    // A key that still scratches must not buy the next ticket.
    this.nodePaper.isKeyStop = false;
    catchLateKey(KEY_PAUSE);
    this.buttonClose.node.active = true;
    this.nodeButtonLayout.active = true;
  }
  /** Offers another ticket, for money or for a video. */
  protected offerAnother(video: string): void {
    const { mgrAd, mgrLottery, mgrSdk } = game;
    const bAgain = this.context.bShowAgain ?? false;
    const bBuy = bAgain && mgrLottery.isCanBuyLottery();
    const bVideo = bAgain && !bBuy && mgrAd.preCheckCanTriggerAdEvent(video);
    this.buttonBuy.node.active = bBuy;
    (this as unknown as { buttonAd: ScleableButton }).buttonAd.node.active = bVideo;
    this.buttonQuit.node.active = bBuy || bVideo;
    if (bVideo) mgrSdk.statisVideoPointEvent(video, 1);
  }
  onTouchButtonQuit(): void {
    this.closeDialog();
  }
}

export const ticketDialog = <P>() => dialogOn<TicketDialog, P, TicketContext>(TicketDialog);
