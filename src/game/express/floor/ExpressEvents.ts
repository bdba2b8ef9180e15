/*
 * Times and runs the interruptions of a shift. One clock draws a thief or a cockroach and stands
 * still while either is there; a second one lets a customer drop something and takes it away after
 * a while. `begin` sets the first interval and has to come before `update`, which advances the
 * clocks, while `act` moves the intruders. `checkClick` gives a touch to the first of them that
 * claims it, and rewards go to the floor's till and panel.
 */
import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { keepPlace } from '@/world/stage/keepPlace';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { RoundTableProbability, random, randomFloat, randomOne } from '@/zvframework/tools/random';
import { ExpressNpcKind, ExpressNpcType } from '../kinds';
import type { ExpressNpcBase } from '../people/ExpressNpcBase';
import { ExpressNpcThief } from '../people/ExpressNpcThief';
import type { vExpressDropItem } from '../views/vExpressDropItem';
import { ExpressCockroach } from './ExpressCockroach';
import type { ExpressGameCtl } from './ExpressGameCtl';

export const ExpressSpecialType = { thief: 1, cockroach: 2 } as const;

/** Thing that is thrown at cockroaches. */
const CERTIFICATE = 5007;
/** Somebody loses something about so often, and after so long it has rolled under the shelf. Seconds. */
const [LOSE, LOST] = [80, 30];
const [REWARD_MIN, REWARD_MAX] = [5, 10];

/** What interrupts the work: a thief, a cockroach, and things that somebody loses. */
export class ExpressEvents {
  private thief: ExpressNpcThief | null = null;
  private cockroach: ExpressCockroach | null = null;
  private dropped: vExpressDropItem | null = null;
  /** Seconds since the last event, and until the next one. */
  private sinceLast = 0;
  /**
   * Stays 0 until `begin`, so an `update` before that would start an event at once.
   */
  private next = 0;
  /**
   * Seconds since the last loss was settled or, while something lies there, since it fell.
   */
  private dropTime = 0;

  constructor(private readonly floor: ExpressGameCtl) {}

  begin(): void {
    this.next = this.nextSpecial();
  }
  act(dt: number): void {
    this.cockroach?.tryUpate(dt);
    this.thief?.tryUpate(dt);
  }
  update(dt: number): void {
    this.updateSpecial(dt);
    this.updateDropItem(dt);
  }
  /** Whether the touch was meant for one of them. */
  checkClick(touch: Touch): boolean {
    // The thief needs nothing more after `checkClick`, while the cockroach and the lost thing are
    // dealt with here.
    const { thief, cockroach, dropped } = this;
    if (thief?.checkClick(touch)) return true;
    if (cockroach?.checkClick(touch)) this.clickSpecialCockroach();
    else if (dropped?.checkClick(touch)) this.clickSpecialDropItem(dropped);
    else return false;
    return true;
  }

  private nextSpecial(): number {
    return randomFloat(...game.mgrExpress.config.specialSpace);
  }
  private updateSpecial(dt: number): void {
    if (this.thief || this.cockroach) return;
    this.sinceLast += dt;
    if (this.sinceLast >= this.next) this.doGenerateSpecial();
  }
  doGenerateSpecial(): void {
    // Reset before the draw, so that a whole interval passes again even when no thief is free to
    // come.
    this.sinceLast = 0;
    this.next = this.nextSpecial();
    const kinds = game.mgrExpress.config.specialWeights.map(([kind, weight]) => ({ kind, weight }));
    const kind = RoundTableProbability(kinds, 'weight')?.kind;
    if (kind === ExpressSpecialType.thief) this.generateThief();
    else if (kind === ExpressSpecialType.cockroach) this.generateCockroach();
  }
  generateThief(): void {
    const thieves = Object.values(cfg.get_express_npc_db_map()).filter(
      ({ id, type }) => type === ExpressNpcKind.thief && !this.floor.people.getNpc(id),
    );
    const npcId = randomOne(thieves)?.id;
    if (npcId === undefined) return;
    this.thief = new ExpressNpcThief();
    this.thief.init({ npcId, typeId: ExpressNpcType.thief, gameCtl: this.floor, parent: this.floor.getNodeRoot(), bNotInit: false });
  }
  clearSpecialThief(): void {
    this.thief = null;
  }
  generateCockroach(): void {
    this.cockroach = new ExpressCockroach();
    this.cockroach.init({ gameCtl: this.floor, parent: this.floor.getNodeRoot() });
    MsgHandler.sendMsg('MSG_EXPRESS_COCKROACH_SHOW');
  }
  isCockroachRuning(): boolean {
    return this.cockroach !== null;
  }
  specialExp(): void {
    const { cockroachExp } = game.mgrExpress.config;
    // The place is read from the cockroach, so this has to run before `doCockroachDestroy`.
    if (this.cockroach) this.floor.panel.playAddExp(cockroachExp, this.cockroach.toWorld());
  }
  /** What the player throws is his certificate of good conduct. */
  clickSpecialCockroach(): void {
    const roach = this.cockroach;
    if (!roach?.doClick()) return;
    // An order of 10,000 lies above the cockroach and the lost things, whose order is -y.
    const paper = this.floor.nodeRoot.addChild(picture(cfg.get_item_template_db(CERTIFICATE)!.icon, { width: 60, height: 60 }), 10_000);
    paper.position = this.floor.role.node.position;
    paper.scale = 0.1;
    // The three parts run together and take 0.5 seconds, as long as the longest of them. Then the
    // cockroach dies; it is removed at 1.8 seconds, and the paper has faded at 2.0.
    tween(paper)
      .parallel(
        tween(paper).to(0.2, { scale: 1 }),
        tween(paper).jump(0.5, { x: roach.x, y: roach.y + 20 }, 100),
        tween(paper).to(0.5, { angle: -720 }),
      )
      .call(() => roach.playDead())
      .delay(1.3)
      .call(() => this.doCockroachDestroy())
      .to(0.2, { opacity: 0 })
      .removeSelf()
      .start();
  }
  doCockroachDestroy(): void {
    this.cockroach?.destroy();
    this.cockroach = null;
    MsgHandler.sendMsg('MSG_EXPRESS_COCKROACH_DESTROY');
  }

  // ——— what somebody loses

  private updateDropItem(dt: number): void {
    this.dropTime += dt;
    if (this.dropped) {
      // A thing that nobody picks up goes after 30 seconds, and the next falls 80 seconds later at
      // the earliest, so at least 110 seconds lie between them.
      if (this.dropTime >= LOST) this.clearDropItem();
    } else if (this.dropTime >= LOSE) {
      // If nobody qualifies, `dropTime` stays above 80 and the next frame tries again.
      const loser = randomOne(this.floor.people.customers().filter(({ bLeaveing, y }) => !bLeaveing && y > -250));
      if (loser) this.dropItem(loser);
    }
  }
  private dropItem(loser: ExpressNpcBase): void {
    this.dropTime = 0;
    const context = { npcId: loser.npcId, icon: randomOne(game.mgrExpress.config.lostThings)! };
    this.dropped = this.floor.nodeRoot.addChild(game.mgrDirector.createView('vExpressDropItem', context) as vExpressDropItem);
    const item = this.dropped;
    item.setPosition(loser.x, loser.y + 40);
    item.zIndex = Math.round(-loser.y);
    // The thing lands 34 to the right of the loser and shows its touch node just then.
    tween(item as Node)
      .jump(0.4, { x: loser.x + 34, y: loser.y }, 40)
      .call(() => item.showTouchNode())
      .start();
  }
  private clearDropItem(): void {
    this.dropped?.destroy();
    this.dropped = null;
    this.dropTime = 0;
  }
  private clickSpecialDropItem(item: vExpressDropItem): void {
    item.doClick();
    this.doFindDropItem(item.context.npcId);
  }
  doFindDropItem(npcId: number): void {
    // The reward waits for the confirmation, and by then the floor may be gone.
    game.mgrTip.alertPrompt('特殊事件', '拾金不昧，获得奖励', '确定', () => {
      if (!this.floor.isValid) return;
      this.floor.till.addEarnings('succeed', random(REWARD_MIN, REWARD_MAX));
      const owner = this.floor.people.getNpc(npcId);
      const item = this.dropped as Node | null;
      // The field is emptied before the flight, so that `clearDropItem` can't destroy the thing on
      // its way.
      this.dropped = null;
      this.dropTime = 0;
      this.floor.till.showAddCoin(npcId, item?.toWorld());
      // The reward is paid even if the owner has left. Then the thing just disappears.
      if (!owner || !item) {
        item?.destroy();
        return;
      }
      keepPlace(item, owner);
      item.zIndex = 1000;
      tween(item).jump(0.5, { x: 0, y: 0 }, 50).removeSelf().start();
    });
  }
}
