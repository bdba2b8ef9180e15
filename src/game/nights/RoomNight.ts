import { cfg } from '@/cfg';
import { ASSET, type AssetKind } from '@/engine/assets';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { shownClock } from '@/kit/shownTime';
import { hangClock } from '@/kit/wallClock';
import { skyInWindows } from '@/kit/windowSky';
import { addPlayer } from '@/world/role/addPlayer';
import { snore } from '@/world/stage/sleep';
import { keepInSight } from '@/world/stage/thought';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { random } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { drawRow, settle, tellAwake } from './drawRow';
import { dreamTonight } from './dreamTonight';
import { addFollower, addSleeper, companyAt, layDown, neighbours, type Sleeper } from './figures';
import { DREAMS, dreamChance, PEACEFUL, SLEEPLESS, sleeplessChance } from './rest';
import { sceneOf, wayOf } from './roomLooks';
import type { NightRow } from './rows';
import type prefab from './views/vLightEventHotelDialog.prefab';

type Place = [x: number, y: number];
/** Places of the beds in each room: first the player's, then those of other people. Except in the dormitory these are folding beds. */
const beds: Record<string, [player: Place, ...others: Place[]]> = {
  dormitory: [
    [-350, -58],
    [236, -66],
    [-350, 84],
    [250, 84],
  ],
  hotel: [
    [-244, -62],
    [150, -200],
    [-70, -212],
    [340, -212],
  ],
  roomPoor: [
    [-208, -64],
    [150, -220],
    [-70, -228],
    [340, -228],
  ],
  room: [
    [-220, -62],
    [160, -200],
    [-60, -212],
    [350, -212],
  ],
  roomGood: [
    [-220, -62],
    [160, -200],
    [-60, -212],
    [350, -212],
  ],
};

/** Seconds of the way home, and of the sleep. */
const WALK = 7;
const SLEEP = 4;
/** Seconds for which a player who skips the way home sees the room. */
const GLIMPSE = 1.5;
/**
 * Seconds for which the text at the end of the night is shown. After a sleepless night it also says why, and what the rest has given all the same.
 */
const CLOSING = { slept: 3, awake: 5 } as const;
/** More seconds for the text at the end of the night, if it also says that 小满, the sister's little brother, has left for school. */
const TO_READ = 1.5;
const SKIP_AFTER = 3;
const CERTAIN_PERCENT = 100;
/** Seconds from the start of the way until 小满 answers. */
const ANSWER = 4.1;
/** Seconds for which words at the door are shown. `alone`: if nobody answers. `asks`: before an answer. `answers`: the answer. */
const SAID = { alone: 4, asks: 2.5, answers: 2.6 } as const;

export interface RoomLook {
  liveType: number;
  /** Grade of the room; 1 is the simplest. */
  grade(): number;
  /** Ways to the door, used in turn: picture `scene/<name>`, and x of the door. */
  ways: readonly (readonly [scene: string, door: number])[];
  /** The name of the way that is outdoors, and so needs a sky. */
  outside?: string;
  scenes: readonly string[];
  /** Puts what the player owns into the picture of the room. */
  furnish?(room: Node): void;
  ownPictures?(): { path: string; assetType: AssetKind }[];
  rows(): Record<string, NightRow>;
  /** Type of the rows with what is said at the door. */
  doorLine(grade: number): number;
  /** Whether sleepless nights count for tasks. */
  bReported: boolean;
  /** Seconds between two counted sheep. */
  sheepPause: number;
}

interface RoomNightContext {
  /** Whether the day has ended in this room, so that the way isn't shown. */
  bIsThere?: boolean;
}

/** A night in a hotel or a rented room: the way there, a good, sleepless or dreaming night, and its result. */
export abstract class RoomNight extends dialog<typeof prefab, RoomNightContext>() {
  protected abstract readonly look: RoomLook;
  private part: 'walk' | 'awake' | 'sleep' | 'closing' = 'walk';
  private settlementType = PEACEFUL;
  private walker!: Spine;
  /** Place of 小满's bubble, once he answers. */
  private smallHead: Point | undefined;
  /** The player in bed. */
  private sleeper: Spine | undefined;

  constructor(context: RoomNightContext & DialogContext = {}) {
    super({ ...context, bImmediately: true });
  }
  override isFullscreenView(): boolean {
    return true;
  }

  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    const scenes = [wayOf(this.look)[0], sceneOf(this.look)].map((name) => ({ path: `scene/${name}`, assetType: ASSET.spriteFrame }));
    // Loaded before, so that the sleepers are there from the beginning.
    const sleepers = this.sleepers.flatMap(({ name }) => [
      { path: cfg.get_spine_db(name)?.jsonFileName ?? name, assetType: ASSET.skeleton },
      { path: `people/${name}/torso`, assetType: ASSET.spriteFrame },
    ]);
    return [...scenes, ...sleepers, ...(this.look.ownPictures?.() ?? [])];
  }

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.labelTitle.string = shownClock();
    const [way, door] = wayOf(this.look);
    show(this.spriteWay, `scene/${way}`);
    skyInWindows(this.spriteWay.node, way, 1);
    this.nodeDoor.x = door;
    this.nodeSky.active = way === this.look.outside;
    this.walker = addPlayer(this.nodeRole, 0.72);
    this.walker.scaleX *= -1;
    const { runAnimation, idleAnimation } = game.mgrPlayerState.getStateAnimationData();
    this.walker.play(runAnimation);
    const follower = addFollower(this.nodeRole);
    this.buttonSkip.node.opacity = 0;
    if (this.context.bIsThere) {
      this.nodeSplash.active = true;
      this.offerSkip();
      this.lieDown();
      return;
    }
    Timer.callLater(SKIP_AFTER, () => this.offerSkip(), this);
    tween(this.nodeRole)
      .to(WALK, { x: this.nodeDoor.x, y: this.nodeDoor.y })
      .call(() => {
        this.walker.play(idleAnimation);
        follower?.play('ty_idle');
      })
      .start();
    const [says = '', answer] = (drawRow(this.look.rows(), this.look.doorLine(this.look.grade()))?.value ?? '').split(';');
    this.speak(this.nodePaopao, this.labelPaoao, says, 1, answer ? SAID.asks : SAID.alone);
    if (answer) {
      const late = Timer.callLater(ANSWER, () => this.answer(answer), this);
      // A tap shows the answer at once, and doesn't skip anything.
      registerTouchHandler(this.nodeCutSceneAnimation1, (touch) => {
        if (!touch.isClick() || !late.isRunning()) return;
        late.stop();
        this.answer(answer);
      });
    }
    Timer.callLater(WALK, () => this.part === 'walk' && this.lieDown(), this);
  }

  /** Shows 小满's answer. Its bubble is lower and farther back, because he is smaller and walks behind. */
  private answer(says: string): void {
    if (this.part !== 'walk') return;
    const bubble = this.nodePaopao;
    bubble.y -= 40;
    this.labelPaoao.string = says;
    Object.assign(bubble, { active: true, scale: 1 });
    this.smallHead = { x: bubble.x - 104, y: bubble.y };
    keepInSight(bubble, { home: this.smallHead });
    this.speak(bubble, this.labelPaoao, says, 0, SAID.answers);
  }
  /** Keeps the bubble of 小满's answer on the screen: he is still at the edge when he speaks, and then catches up with it. */
  override update(): void {
    if (this.smallHead && this.part === 'walk' && this.nodePaopao.scale === 1) keepInSight(this.nodePaopao, { home: this.smallHead });
  }
  private offerSkip(): void {
    if (this.part === 'closing' || this.part === 'awake') return;
    this.buttonSkip.node.active = true;
    tween(this.buttonSkip.node).to(0.5, { opacity: 255 }).start();
  }
  /**
   * Skips the way to bed if the player still has to say good night there, or else the whole night. A skipped night is a good one, unless sleep is
   * impossible. The room is always shown for a moment.
   */
  onTouchButtonSkip(): void {
    if (this.part === 'closing' || this.part === 'awake') return;
    if (game.mgrNight.lastWord) {
      this.lieDown();
      return;
    }
    this.settlementType = sleeplessChance(this.look.grade()) < CERTAIN_PERCENT ? PEACEFUL : SLEEPLESS;
    if (this.part !== 'walk') {
      this.close();
      return;
    }
    this.part = 'closing';
    this.buttonSkip.node.active = false;
    this.showRoom();
    this.showSleep();
    Timer.callLater(GLIMPSE, () => this.close(), this);
  }

  private speak(bubble: Node, label: Label, text: string, after: number, seconds: number): void {
    if (!text) return;
    label.string = text;
    bubble.active = true;
    bubble.scale = 0;
    tween(bubble).delay(after).to(0.3, { scale: 1 }, ease.backOut).delay(seconds).to(0.3, { scale: 0 }).start();
  }

  // ——— the sleep

  private lieDown(): void {
    if (!game.mgrNight.lastWord) {
      this.fallAsleep();
      return;
    }
    this.part = 'awake';
    this.buttonSkip.node.active = false;
    this.labelSplashTip.string = '';
    this.darken(() => {
      this.showRoom();
      this.lighten();
      game.mgrNight.sayLastWord(() => {
        if (!this.isValid || this.bClosing) return;
        this.fallAsleep();
        this.offerSkip();
      });
    });
  }
  private fallAsleep(): void {
    this.part = 'sleep';
    const grade = this.look.grade();
    // After the dream of a later life the player always sleeps.
    if (!game.mgrWorkingRoad.hasDreamtTonight() && random(0, 100) < sleeplessChance(grade)) this.settlementType = SLEEPLESS;
    else if (random(0, 100) < dreamChance(grade)) this.settlementType = DREAMS;
    if (this.look.bReported) game.mgrTask.commitData('MSG_LOSE_SLEEP', this.settlementType === SLEEPLESS ? 1 : 0);
    this.labelSplashTip.string = '';
    this.darken(() => {
      if (this.part !== 'sleep') return;
      this.showRoom();
      this.showSleep();
      this.lighten();
    });
    Timer.callLater(SLEEP, () => this.part === 'sleep' && this.close(), this);
  }
  private darken(done: () => void): void {
    stopTweens(this.nodeSplash);
    // If the day has ended in this room, the screen is already dark.
    if (this.nodeSplash.active && this.nodeSplash.opacity === 255) {
      done();
      return;
    }
    if (!this.nodeSplash.active) this.nodeSplash.opacity = 0;
    this.nodeSplash.active = true;
    tween(this.nodeSplash).to(0.5, { opacity: 255 }).call(done).start();
  }

  private lighten(): void {
    tween(this.nodeSplash)
      .to(0.5, { opacity: 0 })
      .call(() => {
        this.nodeSplash.active = this.part === 'closing';
      })
      .start();
  }

  /** The other people in the room: the player's family or companion, and in the dormitory also strangers. */
  private get sleepers(): Sleeper[] {
    const scene = sceneOf(this.look);
    const company = companyAt(this.look.liveType);
    return scene === 'dormitory' ? [...company, ...neighbours].slice(0, beds[scene]!.length - 1) : company;
  }
  private showRoom(): void {
    if (this.sleeper) return;
    this.nodeCutSceneAnimation1.active = false;
    this.nodeRoom.active = true;
    const scene = sceneOf(this.look);
    show(this.spriteRoom, `scene/${scene}`);
    skyInWindows(this.spriteRoom.node, scene, 1);
    hangClock(this.spriteRoom.node, scene, 1);
    this.look.furnish?.(this.spriteRoom.node);
    const [bed, ...others] = beds[scene]!;
    this.nodeBed.setPosition(...bed);
    // Bubbles rise above the player's own bed.
    const [x, y] = bed;
    this.nodePaopaoRoom.setPosition(x - 10, y + 112);
    this.lose.setPosition(x + 60, y + 150);
    this.sleeper = addPlayer(this.nodeBed, 0.7);
    this.sleeper.play('ty_shimian');
    layDown(this.nodeBed, this.sleeper, 0x9cc4e8);
    for (const [i, one] of this.sleepers.entries()) {
      addSleeper(this.nodeOthers.addChild(new Node()).setPosition(...others[i]!), one, scene !== 'dormitory');
      if (neighbours.includes(one)) this.snoreAt(others[i]!);
    }
  }
  private showSleep(): void {
    const { x, y } = this.nodeBed;
    if (this.settlementType === PEACEFUL) {
      this.sleeper?.play('ty_sleep');
      this.snoreAt([x, y]);
    }
    if (this.settlementType === SLEEPLESS) this.countSheep();
    if (this.settlementType === DREAMS) this.dream(this.look.grade());
  }
  private snoreAt([x, y]: Place): void {
    snore(this.nodeSnore.addChild(new Node()).setPosition(x - 10, y + 74));
  }
  private countSheep(): void {
    const parts = [this.p1, this.p2, this.p3];
    this.lose.active = true;
    for (const part of parts) part.scale = 0;
    let sheep = random(100, 1000);
    const grow = (part: Node, after: number) => tween(part).delay(after).to(0.3, { scale: 1 }, ease.backOut);
    const round = (times: number): void => {
      if (times === 0) return;
      grow(this.p1, 0).start();
      grow(this.p2, 0.4).start();
      tween(this.lose)
        .delay(0.8)
        .call(() => {
          this.labelSheep.string = `x${++sheep}`;
          grow(this.p3, 0).start();
        })
        .delay(0.3 + this.look.sheepPause)
        .call(() => {
          for (const part of parts) {
            stopTweens(part);
            part.scale = 0;
          }
          round(times - 1);
        })
        .start();
    };
    round(3);
  }
  private dream(grade: number): void {
    const lines = drawRow(cfg.get_light_event_rent_db_map(), 10 * grade + 4)?.value.split(';') ?? [];
    for (const [i, line] of lines.entries()) Timer.callLater(4 * i, () => this.speak(this.nodePaopaoRoom, this.labelPaoaoRoom, line, 0.5, 3), this);
  }

  // ——— the result

  private close(): void {
    this.part = 'closing';
    this.buttonSkip.node.active = false;
    const first = 10 * (this.look.grade() - 1);
    const row = drawRow(this.look.rows(), first + this.settlementType);
    const bAwake = this.settlementType === SLEEPLESS;
    const given = bAwake ? tellAwake(row) : '';
    settle(row, this.look.liveType);
    this.labelSplashTip.string = '';
    const says = row?.value ?? '';
    if (bAwake) this.darken(() => this.wakeUp(`${says}\n${given}。`, CLOSING.awake));
    else this.darken(() => dreamTonight(() => this.wakeUp(says, CLOSING.slept)));
  }
  private wakeUp(says: string, seconds: number): void {
    if (!this.isValid || this.bClosing) return;
    const left = game.mgrBrother.tellLeft();
    this.labelSplashTip.string = [says, left].filter(Boolean).join('\n');
    Timer.callLater(left ? seconds + TO_READ : seconds, () => this.closeDialog(true), this);
  }
}
