import { cfg } from '@/cfg';
import type { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { ProgressBar } from '@/engine/progressBar';
import { stopTweens, tween } from '@/engine/tween';
import { addPlayer } from '@/world/role/addPlayer';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';
import { exact, sum } from '@/zvframework/tools/data';
import { HOUR } from '@/zvframework/tools/time';
import type { LoveTreatDialogueRow } from '../rows';
import { Dinner, PAPER, type Seat } from './Dinner';

/** Scale and height of a sitting figure, whose legs are hidden by the table. */
export const SEATED = { scale: 1.2, y: -128 } as const;
const FULL = 100;
/** Seconds to read the heroine's verdict before the bill comes. */
const BEFORE_BILL = 3;

const priceOf = (menuId: number): number => cfg.get_love_restaurant_menu_db(menuId)!.price;
/** Returns the bill in 元, with the player's discount on the prices of the menu. */
const billOf = (menuIds: readonly number[]): number => exact(sum(menuIds.map((menuId) => game.mgrGameVip.priceOf(priceOf(menuId), 'RESTAURANT'))));

/** A meal with a heroine. At the end she gives her verdict, and the player pays. */
export abstract class DinnerForTwo extends Dinner {
  declare readonly nodePlayer: Node;
  declare readonly nodeLover: Node;
  declare readonly nodeProgress: Node;
  declare readonly progressBar: ProgressBar;
  declare readonly labelTime: Label;
  override readonly keptBy = 'mgrLove';
  protected readonly says = { greeting: '两位, 很高兴为您服务!', enjoy: '两位请慢用!' };
  protected readonly look = { waiter: 1.4, bubble: 150, dishes: -70 };
  /** Item reason of the payment. */
  protected abstract readonly reason: (typeof ITEM_REASON_DB_ID)[keyof typeof ITEM_REASON_DB_ID];
  protected readonly bCandlelight: boolean = false;
  /** The heroine's feelings at the table. They count when the bill is paid, so that a page that closes before changes nothing. */
  private readonly felt = { favour: 0, rely: 0, trust: 0 };
  private player!: Seat;
  private lover!: Seat;

  /** Id of the guest at the table. */
  protected getTreatNpcId(): number {
    return game.mgrLove.getTreatNpcId();
  }
  protected createRole(): void {
    const role = addPlayer(this.nodePlayer, SEATED.scale);
    role.scaleX *= -1;
    role.y = SEATED.y;
    role.play('sit_idle');
    this.player = { node: this.nodePlayer, spine: role, paper: PAPER.white };
    const her = new Spine(cfg.get_plot_npc_db(this.getTreatNpcId())?.spineId ?? 'NPCGuDaVuz');
    this.nodeLover.addChild(her).setPosition(0, SEATED.y);
    her.scale = SEATED.scale;
    her.play('sit');
    this.lover = { node: this.nodeLover, spine: her, paper: PAPER.rose };
  }
  protected lineOf(id: number): LoveTreatDialogueRow | undefined {
    return cfg.get_love_treat_dialogue_db(id);
  }
  protected seatOf(player: number): Seat {
    return player === 0 ? this.player : this.lover;
  }
  protected topics() {
    return cfg.get_restaurant_db(this.restaurantId);
  }

  /** Adds to the heroine's feelings. The flame rises if she likes the line, and sinks otherwise. */
  protected override onLine({ addFavority = 0, addRely = 0, addTrust = 0 }: LoveTreatDialogueRow): void {
    this.felt.favour += addFavority;
    this.felt.rely += addRely;
    this.felt.trust += addTrust;
    const scaleY = addFavority + addRely + addTrust > 0 ? 1.5 : 0.8;
    stopTweens(this.nodeAlive);
    tween(this.nodeAlive).to(0.2, { scaleY }).delay(0.5).to(0.6, { scaleY: 1 }).start();
  }
  protected override showTime(): void {
    this.nodeProgress.active = true;
    this.progressBar.progress = this.dateLeftTime / this.totalDateDuration;
    this.labelTime.string = `${Math.ceil(this.dateLeftTime)}秒`;
  }

  protected endDate1(): void {
    this.nodeProgress.active = false;
    this.endDate2();
  }
  private endDate2(): void {
    // Removes the heroine's last line, which would look like an answer to the player's question.
    this.hush(this.nodeLover);
    this.playBubble(this.nodePlayer, '今天的菜品感觉如何?');
    this.later(1, () => {
      this.playBubble(this.nodeLover, this.verdict(), this.look.bubble, PAPER.rose);
      this.later(BEFORE_BILL, () => this.waiterInForCheck());
    });
  }
  /** Returns the heroine's verdict: about a dish that she dislikes, or else about the one she liked best. */
  private verdict(): string {
    const tastes = this.selectedMenuIds.flatMap((menuId) => game.mgrLove.getMenuFavorityData(this.getTreatNpcId(), menuId) ?? []);
    const disliked = tastes.find(({ score }) => score <= 0);
    if (disliked) return disliked.errorDialouge;
    const best = Math.max(...tastes.map(({ score }) => score));
    return tastes.find(({ score }) => score === best)?.goodDialogue ?? '不是很喜欢今天的菜!';
  }

  private waiterInForCheck(): void {
    this.waiterWalks(this.waiterPlace, true)
      .call(() => {
        this.waiterSkeleton.show('waiter', 'idle');
        this.pay();
        this.later(2, () => this.leave());
      })
      .start();
  }
  /** Refuses a dish that the player can't pay for. */
  override onClickItem(menuId: number): void {
    const total = this.isSelected(menuId) ? 0 : billOf([...this.selectedMenuIds, menuId]);
    if (total > game.mgrBag.gold) this.waiterSays(`加上这道，一共${total}块，您带的钱不够哦`);
    else super.onClickItem(menuId);
  }
  /** Asks first if the player would pay with the money for tonight's bed. */
  override onTouchButtonOrder(): void {
    takeTime({ minutes: 0, price: billOf(this.selectedMenuIds), meal: 'together' }, () => super.onTouchButtonOrder());
  }
  private pay(): void {
    const { mgrBag, mgrGameVip, mgrLove, mgrPlot, mgrTask } = game;
    const npcId = this.getTreatNpcId();
    const total = billOf(this.selectedMenuIds);
    this.waiterSays(`您今日消费:${total} 感谢您的光临!`);
    if (this.bCandlelight) mgrTask.commitData('MSG_DATE_CANDLELIGHT_DINNER', 1, String(npcId));
    mgrPlot.addFavorability(npcId, this.felt.favour);
    mgrPlot.addRely(npcId, this.felt.rely);
    mgrPlot.addTrust(npcId, this.felt.trust);
    mgrLove.endTreating(FULL);
    mgrBag.charge(total, this.reason);
    game.mgrShift.owe(HOUR);
    game.mgrShift.keep('mgrLove', { thanks: this.topics()?.thanks[npcId] ?? 0 });
    mgrGameVip.statis('RESTAURANT', sum(this.selectedMenuIds.map(priceOf)) - total);
  }
  private leave(): void {
    this.closeDialog(true);
    game.mgrShift.passHours();
    game.mgrLove.settleShift(game.mgrShift.kept('mgrLove'));
  }
  protected leaveHungry(): void {
    game.mgrLove.endTreating(0);
    this.closeDialog(true);
  }
}
