/*
 * Plays a night on a bench as one chain in which each step starts the next from a tween callback
 * or timer: opening text, walk, lying down, then a roll that leads to a quiet night or a thief.
 * Both branches meet in `close`, which fades the splash back in with the result and closes the
 * dialog. Texts come from the park table, drawn by `BENCH` type. A missing row only leaves its
 * text empty and doesn't stop the chain.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { shownClock } from '@/kit/shownTime';
import { addPlayer } from '@/world/role/addPlayer';
import { snore } from '@/world/stage/sleep';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { random, randomFloat, randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { BENCH, loot, thiefChance, thingsWorthStealing } from './bench';
import { drawRow, settle } from './drawRow';
import { addSleeper, companyAt } from './figures';
import type { NightRow } from './rows';
import type prefab from './views/vLightEventParkDialog.prefab';

/**
 * The order must match `stateChange`, because `normalSettlement` pairs them by index.
 */
const states = ['心态', '饱腹', '健康'];
const SCALE = 0.72;
const THIEF_COMES = '03:00';

/** A night on a bench in the park. */
export abstract class ParkNight extends dialog<typeof prefab>() {
  private figure!: Spine;

  constructor(context: DialogContext = {}) {
    super({ ...context, bImmediately: true });
  }

  private draw(type: number): NightRow | undefined {
    return drawRow(cfg.get_light_event_park_db_map(), type);
  }

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.labelTitle.string = shownClock();
    this.figure = addPlayer(this.nodeRole, SCALE);
    this.figure.scaleX *= -1;
    const [company] = companyAt(0);
    this.nodeCompany.active = company !== undefined;
    if (company) addSleeper(this.nodeCompany, company);
    // The steps are added to this one tween in the loop, and then the whole sequence repeats: four
    // seconds of slow dimming, then a flicker of 0.2 seconds.
    const blink = tween(this.nodeLight);
    for (const [seconds, opacity] of [
      [1, 150],
      [1, 255],
      [1, 150],
      [1, 255],
      [0.1, 0],
      [0.1, 255],
    ] as const)
      blink.to(seconds, { opacity });
    blink.repeat().start();
    this.labelSplashTip.string = this.draw(BENCH.opening)?.value ?? '';
    this.labelSplashTip.node.opacity = 0;
    tween(this.labelSplashTip.node)
      .to(0.5, { opacity: 255 })
      .delay(3)
      .call(() => {
        tween(this.nodeSplash).to(0.5, { opacity: 0 }).start();
        this.gotoChair();
      })
      .start();
  }
  override update(): void {
    if (this.isResourceLoaded()) this.nodeRole.zIndex = Math.round(-this.nodeRole.y);
  }

  /**
   * The bubble is gone `after` + 2.6 seconds after the call. Empty text leaves it as it is. On the
   * way that is 3.6 seconds, well before the walk of 7 ends and the same bubble is used again.
   */
  private speak(text: string, after: number): void {
    if (!text) return;
    this.labelPaoao.string = text;
    this.nodePaopao.active = true;
    this.nodePaopao.scale = 0;
    tween(this.nodePaopao).delay(after).to(0.3, { scale: 1 }, ease.backOut).delay(2).to(0.3, { scale: 0 }).start();
  }

  private gotoChair(): void {
    this.figure.play('ty_tf_walk');
    this.speak(this.draw(BENCH.onTheWay)?.value ?? '', 1);
    tween(this.nodeRole)
      .to(7, { x: this.nodeChair.x })
      .call(() => {
        this.figure.play('ty_tf_idle');
        this.speak(this.draw(BENCH.atTheBench)?.value ?? '', 0);
        // Waits exactly as long as the bubble takes to grow, stay and shrink: 0.3 + 2 + 0.3.
        Timer.callLater(2.6, () => this.upToChair(), this);
      })
      .start();
  }
  private upToChair(): void {
    this.figure.play('ty_sleep');
    this.nodeRole.setPosition(this.nodeChair.x, this.nodeChair.y + 34);
    const { nodePaper } = this;
    // Remembers the final height before the paper is raised by 100, so that it sinks back to its
    // place.
    const { y } = nodePaper;
    nodePaper.active = true;
    nodePaper.zIndex = 1000;
    nodePaper.opacity = 0;
    nodePaper.y = y + 100;
    tween(nodePaper).to(0.5, { y, opacity: 255 }).start();
    snore(this.nodeSnore);
    Timer.callLater(5, () => (this.isHaveThief() ? this.thiefActivite() : this.normalSettlement()), this);
  }
  private isHaveThief(): boolean {
    // With a chance of 30, rolls from 1 to 30 bring the thief; a chance of 0 can't, as the lowest
    // roll is 1.
    return random(1, 100) <= thiefChance();
  }

  private normalSettlement(): void {
    // Drawn once, so that the changes applied and the changes shown come from the same row. A
    // `stateChange` of [-5, 0, 3] reads -5, 0 and +3.
    const row = this.draw(BENCH.quiet);
    settle(row);
    const summary = (row?.stateChange ?? []).map((change, i) => `${states[i]} ${change > 0 ? '+' : ''}${change}  `).join('');
    this.close(`${row?.value ?? ''}\n${summary}`);
  }
  private close(text: string): void {
    this.labelSplashTip.string = text;
    this.labelSplashTip.node.opacity = 255;
    tween(this.nodeSplash)
      .to(0.5, { opacity: 255 })
      .delay(3)
      .call(() => this.closeDialog(true))
      .start();
  }

  // ——— the thief

  private thiefActivite(): void {
    this.labelTitle.string = THIEF_COMES;
    const thief = new Spine('npc_07');
    thief.scale = SCALE;
    this.nodeThief.addChild(thief);
    this.nodeThief.zIndex = 900;
    const play = (name: string, does: string, next: () => void) => {
      console.log(does);
      thief.play(name, false);
      thief.skeleton.setCompleteListener(() => {
        // Must come before `next`, which may set the listener of the following animation; clearing
        // afterwards would remove that one and stop the chain.
        thief.skeleton.setCompleteListener(null);
        next();
      });
    };
    play('in', '探头', () => play('idle2', '左顾右盼', () => play('toudongxi1', '偷东西', () => this.rob(thief))));
  }
  private rob(thief: Spine): void {
    const bFound = this.takeLoot();
    const flee = () => this.flee(thief, bFound);
    if (bFound) this.showLoss(flee);
    else flee();
  }
  /** Steals an item of some value, or else money. Returns false if the player has neither. */
  private takeLoot(): boolean {
    // Runs whether or not something is stolen, since the thief's branch never calls `settle`.
    game.mgrPlayerState.sleep();
    // Half of the time only money is tried, so a player with valuables but no money can still lose
    // nothing.
    const thing = randomFloat(0, 1) < 0.5 ? randomOne(thingsWorthStealing()) : undefined;
    if (thing) {
      show(this.spriteItem, cfg.get_item_template_db(thing.itemId)?.icon ?? 'icon/backpack');
      this.labelMoney.string = '-1';
      game.mgrItems.addItemAmount(
        thing.itemId,
        -1,
        ITEM_REASON_DB_ID.stolenAtNight,
        false,
        thing.param,
        game.mgrBag.ITEM_DEDUCTION_TYPE.DIFINITE_PARMA,
      );
      return true;
    }
    // Never takes more than the player has: a roll of 50 with 30 in gold takes 30. With no gold,
    // nothing is charged or reported.
    const amount = Math.min(random(...loot()), game.mgrBag.gold);
    if (amount <= 0) return false;
    this.labelMoney.string = `-${formatNumToStr(amount)}`;
    game.mgrBag.charge(amount, ITEM_REASON_DB_ID.stolenInPark);
    game.mgrTask.commitData('MSG_MONEY_STOLEN_AMOUNT', amount);
    return true;
  }
  private showLoss(next: () => void): void {
    const tip: Node = this.nodeMoneyTip;
    tip.active = true;
    tip.opacity = 0;
    // Rises beside the fade below; both last 1.2 seconds, and only the fade calls `next`.
    tween(tip).by(0.3, { y: 15 }).by(0.6, { y: 30 }).by(0.3, { y: 20 }).start();
    tween(tip).to(0.3, { opacity: 255 }).delay(0.6).to(0.3, { opacity: 0 }).call(next).start();
  }
  private flee(thief: Spine, bFound: boolean): void {
    console.log('小偷蹑手蹑脚的逃跑');
    thief.scaleX *= -1;
    thief.play('walk3');
    tween(this.nodeThief)
      .by(3, { x: 300 })
      .call(() => {
        console.log('快速跑掉');
        thief.play('run');
      })
      .by(3, { x: 1000 })
      .call(() => this.thiefSettlement(bFound))
      .start();
  }
  /**
   * Uses only the text of the row; unlike on a quiet night, a `stateChange` in it isn't applied.
   */
  private thiefSettlement(bFound: boolean): void {
    addPlayer(this.nodeRoleSplash, 0.8).play('ty_tf_idle');
    this.nodeRoleSplash.active = true;
    this.nodePaopaoSplash.active = true;
    this.close(this.draw(bFound ? BENCH.robbed : BENCH.spared)?.value ?? '');
  }
}
