import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Point, Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture, show, skin, words } from '@/kit/build';
import { color } from '@/kit/style';
import { addPlayer } from '@/world/role/addPlayer';
import { snore } from '@/world/stage/sleep';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { SFSM } from '@/zvframework/SFSM';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { randomOne, Turns } from '@/zvframework/tools/random';
import { comforts } from './comforts';
import { DEPTH } from './depth';
import { findPlace } from './freeFloor';
import type { HomeDialog } from './HomeDialog';
import { household } from './household';
import { nightsIn } from './nights';
import type { HouseBuyEventRow } from './rows';

/** `WALK`, `SLEEP`, `CLOSING`: seconds of the way home, of sleep, and of the text in the morning. */
const WALK = 7;
const SLEEP = 4;
const CLOSING = 3;
const FADE = 0.5;
const PLAYER = 0.72;
const QUILTS = { width: 204, height: 100 } as const;
/** Place and size of the blanket over a sleeper on quilts, from the feet to the chin. */
const BLANKET = { x: -10, width: 84, height: 64, color: 0x9cc4e8 } as const;

/** Settings for the nights in one home. */
export interface NightLook {
  /** The `live_type` of the home, by which events are chosen. */
  liveType: number;
  /** The house from outside, and the door to which the player goes. */
  picture: string;
  door: 1 | 2 | 3;
  /** Whether the player only rents the home. VIPs then gain more fullness, as in a hotel. */
  bLodging?: boolean;
}

/**
 * A night at home: the way to the door with a thought, everybody asleep, and what the morning brings. Its effects are applied once, however the
 * dialog closes.
 */
export class HomeNight {
  readonly ST_INIT_SCENE = 1;
  readonly ST_GOTO_DOOR = 2;
  readonly ST_SLEEP_PEACE_FULLY = 3;
  readonly ST_SETTLEMENT = 4;
  readonly FSM = new SFSM();
  /** Morning texts of the last nights in all homes. Texts and not rows, because each home has its own row for the same event. */
  private static readonly turns = new Turns<string>();
  /** The event of tonight. */
  dialogue: HouseBuyEventRow | undefined;
  /** Whether everybody has gone to bed. */
  bTrigger = false;
  /** Quilts on the floor, for those without a bed. */
  private readonly quilts: Rect[] = [];
  private bSettled = false;
  private chatId = 0;
  private walker: Spine | null = null;

  constructor(
    private readonly home: HomeDialog,
    private readonly look: NightLook,
  ) {
    const { FSM } = this;
    FSM.rgState(this.ST_INIT_SCENE, this.inInitScene, null, null, this);
    FSM.rgState(this.ST_GOTO_DOOR, this.inGotoDoor, null, null, this);
    FSM.rgState(this.ST_SLEEP_PEACE_FULLY, this.inSleepPeaceFully, null, null, this);
    FSM.rgState(this.ST_SETTLEMENT, this.inSettlement, null, null, this);
  }
  /** Begins with the way home. It covers the house from the first frame on. */
  begin(): void {
    this.FSM.setNextState(this.ST_INIT_SCENE);
    this.FSM.update(0);
  }
  update(dt: number): void {
    this.tryChangeDayFunc();
    this.FSM.update(dt);
  }
  skip(): void {
    this.home.buttonSkip.node.active = false;
    this.FSM.setNextState(this.ST_SETTLEMENT);
  }
  private after(seconds: number, state: number, then: () => void): void {
    Timer.callLater(seconds, () => this.FSM.curState === state && then(), this.home);
  }

  // ——— the way home

  private inInitScene(): void {
    const { home, look } = this;
    const bIsThere = home.context.bIsThere ?? false;
    home.nodeCutSceneAnimation1.active = !bIsThere;
    this.dialogue = this.randomOneDialogByType(household.getTriggerEventType());
    if (bIsThere) {
      // A player who was at home already only puts out the light.
      home.labelSplashTip.string = '';
      home.nodeSplash.active = true;
      this.FSM.setNextState(this.ST_SLEEP_PEACE_FULLY);
      return;
    }
    show(home.nodeLightBg, look.picture);
    this.walker = addPlayer(home.nodeRoleFirst, PLAYER);
    this.walker.scaleX *= -1;
    this.FSM.setNextState(this.ST_GOTO_DOOR);
  }
  /** Draws an event of this kind that can happen here and wasn't told lately. If there is none, draws a night without an event. */
  randomOneDialogByType(type: HouseBuyEventRow['type']): HouseBuyEventRow | undefined {
    const nights = nightsIn(this.look.liveType, this.home.isWithFamily());
    const draw = (kind: HouseBuyEventRow['type']) => {
      const fitting = nights.filter((row) => row.type === kind);
      const told = HomeNight.turns.draw(fitting.map(({ desc }) => desc));
      return fitting.find(({ desc }) => desc === told);
    };
    return draw(type) ?? draw(0);
  }

  private inGotoDoor(): void {
    const { home, look } = this;
    const thought = randomOne(this.dialogue?.dialogs);
    if (thought) {
      home.labelPaoao.string = thought;
      home.nodePaopao.active = true;
      home.nodePaopao.scale = 0;
      tween(home.nodePaopao).delay(1).to(0.3, { scale: 1 }, ease.backOut).delay(4).to(0.3, { scale: 0 }).start();
    }
    if (this.dialogue?.bNoise) this.knock();
    const { runAnimation, idleAnimation } = game.mgrPlayerState.getStateAnimationData();
    this.walker?.play(runAnimation);
    const { x, y } = home[`nodeDoor${look.door}`];
    tween(home.nodeRoleFirst)
      .to(WALK, { x, y })
      .call(() => this.walker?.play(idleAnimation))
      .start();
    this.after(WALK, this.ST_GOTO_DOOR, () => this.FSM.setNextState(this.ST_SLEEP_PEACE_FULLY));
  }

  /** Shows the noise of a neighbour who moves furniture upstairs. */
  private knock(): void {
    for (const [i, x] of [-40, 60, 150].entries()) {
      const { node } = words('咚！', 'title', { size: 30, color: color.white, outline: { color: color.ink, width: 7 } });
      this.home.nodeCutSceneAnimation1.addChild(node).setPosition(x + 60, 150 + 24 * (i % 2));
      node.angle = 10 - 10 * i;
      node.scale = 0;
      tween(node)
        .delay(0.4 * i)
        .to(0.12, { scale: 1.1 }, ease.backOut)
        .delay(0.5)
        .to(0.2, { scale: 0 })
        .delay(1.4 - 0.4 * i)
        .repeat()
        .start();
    }
  }

  // ——— asleep

  /**
   * Puts everybody to bed. The player has their own bed. Father, mother and sister get the other beds, in the order in which the player placed them.
   * People without a bed lie on quilts on the floor.
   */
  private tryChangeDayFunc(): void {
    const { home } = this;
    const { houseBrowsingController: controller, family } = home;
    if (this.bTrigger || !controller || !home.bInitFurniture || family.some((one) => !one.bLoaded)) return;
    this.bTrigger = true;
    home.buttonSkip.node.active = this.FSM.curState !== this.ST_SETTLEMENT;
    home.bTimeLapse = false;

    const own = comforts.getBed(this.look.liveType);
    const isOwn = ({ x, y }: Point) => x === own?.x && y === own.y;
    const beds = home.allFurnitures.filter(({ bBed }) => bBed).sort((a, b) => Number(isOwn(b)) - Number(isOwn(a)));
    for (const [i, one] of [controller.houseBrowsingRoleController, ...family].entries()) {
      const bed = beds[i];
      if (bed) one.sleep(bed);
      else {
        const place = this.spreadQuilts();
        home.nodeRoot.addChild(picture('game/home/quilts', QUILTS), DEPTH.quilts).setPosition(place.x, place.y);
        one.sleepNoBed(place.x, place.y);
        const blanket = home.nodeRoot.addChild(skin('inset', BLANKET.width, BLANKET.height), DEPTH.above);
        Object.assign(blanket.setPosition(place.x + BLANKET.x, place.y), { color: BLANKET.color });
      }
    }
    const sleepers = [controller.roleNode, ...family].map(({ x, y }) => ({ x, y }));
    this.lookAt(sleepers);
    for (const { x, y } of sleepers) snore(home.nodeRoot.addChild(new Node(), DEPTH.signs).setPosition(x + 20, y + 40));
  }

  /** Finds a place for quilts on free floor, near the beds. */
  private spreadQuilts(): Point {
    const { home, quilts } = this;
    const rooms = Object.values(home.roomInfo).filter(({ bWall }) => !bWall);
    const things = home.allFurnitures.filter(({ row }) => !row.bCarpet).map(({ box }) => box);
    const near = home.allFurnitures.find(({ bBed }) => bBed)?.position ?? home.houseBrowsingController!.roleNode.position;
    const place = findPlace(rooms, QUILTS, [...things, ...quilts], near);
    const { x, y } = place ?? rooms[0]!;
    quilts.push({ x, y, ...QUILTS });
    return { x: x + QUILTS.width / 2, y: y + QUILTS.height / 2 };
  }

  /** Looks at the middle of all sleepers, so that no bed is cut off if the screen has room for all. */
  private lookAt(sleepers: readonly Point[]): void {
    const middle = (along: 'x' | 'y') => {
      const all = sleepers.map((one) => one[along]);
      return (Math.min(...all) + Math.max(...all)) / 2;
    };
    this.home.lookAt({ x: middle('x'), y: middle('y') });
  }

  private inSleepPeaceFully(): void {
    const { home } = this;
    home.labelSplashTip.string = '';
    this.darken(() => {
      if (this.FSM.curState !== this.ST_SLEEP_PEACE_FULLY) return;
      home.nodeCutSceneAnimation1.active = false;
      tween(home.nodeSplash).to(FADE, { opacity: 0 }).set({ active: false }).start();
    });
    this.after(SLEEP, this.ST_SLEEP_PEACE_FULLY, () => this.FSM.setNextState(this.ST_SETTLEMENT));
  }
  private darken(done: () => void): void {
    const { nodeSplash } = this.home;
    stopTweens(nodeSplash);
    nodeSplash.opacity = nodeSplash.active ? nodeSplash.opacity : 0;
    nodeSplash.active = true;
    tween(nodeSplash).to(FADE, { opacity: 255 }).call(done).start();
  }

  // ——— the morning

  private inSettlement(): void {
    const { home } = this;
    home.buttonSkip.node.active = false;
    this.settle();
    home.labelSplashTip.string = this.dialogue ? `${this.dialogue.desc}\n` : '';
    if (!home.nodeRoleSplash.active) addPlayer(home.nodeRoleSplash, PLAYER).play('ty_idle02');
    home.nodeRoleSplash.active = true;
    this.darken(() => {});
    Timer.callLater(CLOSING, () => home.closeDialog(true), home);
  }
  /** Applies the effects of the night, once. */
  private settle(): void {
    const row = this.dialogue;
    if (this.bSettled) return;
    this.bSettled = true;
    if (!row) return;
    const { mgrPlayerState, mgrBag, mgrBuff, mgrGameVip } = game;
    mgrPlayerState.sleep(this.look.liveType);
    const { bLodging } = this.look;
    const { feelNum, fullNum, healthNum, goldNum, buffId } = row;
    if (feelNum) mgrPlayerState.addStateByType(E_PLAYER_STATE.feel, feelNum);
    if (fullNum) mgrPlayerState.addStateByType(E_PLAYER_STATE.full, bLodging ? mgrGameVip.settlement('HOTEL_FULL', fullNum) : fullNum);
    if (healthNum) mgrPlayerState.addStateByType(E_PLAYER_STATE.healthy, healthNum);
    if (goldNum) mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, goldNum, bLodging ? ITEM_REASON_DB_ID.nightInLodging : ITEM_REASON_DB_ID.nightAtHome);
    if (buffId) mgrBuff.addBuff(buffId);
    household.parentsFall(row.fallType);
    this.chatId = randomOne(row.chatIds) ?? 0;
  }
  /** Ends the night, and returns the chat that waits in the morning, or 0. A night that was interrupted has its effects, too. */
  end(): number {
    this.settle();
    return this.chatId;
  }
}
