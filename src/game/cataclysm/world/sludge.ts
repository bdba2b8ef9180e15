import { cfg } from '@/cfg';
import { contains, type Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { words } from '@/kit/build';
import { color } from '@/kit/style';
import { ACTOR_TYPE, Actor } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { showWay } from '@/world/control/showWay';
import type { View } from '@/world/control/WorldView';
import { MapData } from '@/world/MapData';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { isAterCataclysm } from '../flood/stage';
import { isBanSluge, mudOfMeant } from '../rebuilding/buildings';
import { cleanSludge, exitClean, HALF, isInClean, isMainOpen, run, tryUpdateCleanInfo } from '../work/cleaning';
import { getSludge, isShowing, swell, tryUpdateSludgeInfo, wellUp } from '../work/sludge';
import { type NextMud, nextMud } from './nextMud';
import { WaterGun } from './WaterGun';

const HIT_INTERVAL = 0.2;
/** Hit points that a hit takes. */
const DAMAGE = 10;
/** Scale of each kind of mud. */
const sizes = [0.72, 0.9, 1.15, 1.9];
const ASLEEP_SCALE = 0.6;
/** Map units from the nozzle within which mud needs no marks that lead to it. */
const REACH = 300;
/** The camera shows more of the street while the player drives the truck. */
const OVERVIEW: View = { up: 30, zoom: 0.84 };
/** Map units at the upper and the lower edge that lie under the readings and the tank. */
const COVERED = 130;

const kindOf = (id: number) => cfg.get_clean_street_sludge_db(getSludge(id)?.sludgeId ?? 0);

/** Map units. A place this far back on the truck's way counts as where the truck came from. */
const TRAIL = 300;
/** Number of places around the truck at which mud comes up in the last seconds. */
const WELLS_UP = 4;

/** A heap of mud. It sleeps, looks smug while the streets are washed, and scared as soon as the water can reach it. */
class Sludge extends Actor {
  private mood = '';
  private sinceHit = 9;

  override loadBaseData(): void {
    this.type = ACTOR_TYPE.STATIC;
    const at = MapData.buildingDatas[MapData.mapId]?.[this.name]?.[this.id];
    if (at) this.setPosition(at.x, at.y);
    this.setContentSize(120, 70);
    this.extraActive = false;
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    node.addChild(new Node('icon')).setPosition(0, 20).addComponent(Sprite);
    this.setResNode(node);
  }
  override updateLazy(): void {
    // Before the flood there is no mud, so nothing has to be updated.
    if (!isAterCataclysm()) {
      if (this.extraActive) this.extraActive = false;
      return;
    }
    tryUpdateSludgeInfo(this.id);
    this.extraActive = isShowing(this.id);
    this.sinceHit += 0.3;
    this.showMood(isInClean() ? (this.bAfraid ? 'scared' : 'smug') : 'asleep');
  }
  private get bAfraid(): boolean {
    const gun = GameController.ins?.waterGun;
    return this.sinceHit < 1 || (gun instanceof WaterGun && gun.reaches(this));
  }
  get pays(): number {
    return kindOf(this.id)?.addCleanValue ?? 0;
  }
  get takes(): number {
    return ((getSludge(this.id)?.hp ?? 0) * HIT_INTERVAL) / DAMAGE;
  }
  private showMood(mood: string): void {
    const icon = this.resNode?.children[0];
    const info = getSludge(this.id);
    if (!icon || !info) return;
    const whole = kindOf(this.id)?.hp ?? 1;
    // Mud shrinks while it is washed. Sleeping mud is flat, so that people behind it are seen.
    icon.scale = (sizes[info.sludgeId - 1] ?? 1) * (0.55 + 0.45 * Math.max(0, info.hp / whole)) * (mood === 'asleep' ? ASLEEP_SCALE : 1);
    if (mood === this.mood) return;
    this.mood = mood;
    icon.getComponent(Sprite)!.loadSpriteFrame(`game/flood/${mood}`);
  }
  /** Turns this heap into the huge one, which appears in the second half of a shift and says something. */
  rise(): void {
    swell(this.id);
    this.showMood('smug');
    this.playBubble('我这一滩，攒了半条街。', 'normal', { seconds: 4 });
  }
  hit(world: GameController): void {
    this.sinceHit = 0;
    const before = run.cleanValue;
    const propId = cleanSludge(this.id, DAMAGE);
    this.showMood('scared');
    if (propId === undefined) return;
    this.extraActive = false;
    const gained = Math.round(run.cleanValue - before);
    const { node } = words(`+${gained}`, 'heading', { color: color.sun, size: 30, outline: { color: color.ink, width: 6 } });
    world.overlay.addChild(node).setPosition(this.x, this.y + 50);
    tween(node)
      .by(0.9, { y: 50, opacity: -120 })
      .call(() => node.destroy())
      .start();
  }
}
const distance = (at: Point, from: Point, to: Point): number => {
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  const part = Math.max(0, Math.min(1, ((at.x - from.x) * dx + (at.y - from.y) * dy) / (dx * dx + dy * dy || 1)));
  return Math.hypot(at.x - from.x - part * dx, at.y - from.y - part * dy);
};

populate('game', (world) => {
  const lumps: Sludge[] = [];
  cfg.forDb_clean_street_sludge_pos_db((_, { id, type }) => void lumps.push(world.addActor(new Sludge(`CleanItemType${type}`, id, world.node))));
  const showing = () => lumps.filter(({ extraActive }) => extraActive);
  /** Returns the mud to which the marks lead: that of the house for which the player is washing, or all mud if that house needs none washed. */
  const wanted = (): Sludge[] => {
    const posIds = mudOfMeant();
    const all = showing();
    const its = all.filter(({ id }) => posIds.includes(id));
    return its.length > 0 ? its : all;
  };
  let sinceHit = 0;
  let next: NextMud<Sludge> | undefined;
  let came: Point = { x: 0, y: 0 };
  const trail = ({ x, y }: Point): void => {
    const far = Math.hypot(came.x - x, came.y - y);
    if (!isInClean()) came = { x, y };
    else if (far > TRAIL) came = { x: x + ((came.x - x) * TRAIL) / far, y: y + ((came.y - y) * TRAIL) / far };
  };
  /** Whether a place is on the screen, and not covered by readings. */
  const isSeen = (lump: Point): boolean => {
    const { y, height, ...across } = world.visibleRect;
    return contains({ ...across, y: y + COVERED, height: height - 2 * COVERED }, lump);
  };
  const look = (): Point[] | undefined => {
    const { role } = world;
    const driver = role && { x: role.x, y: role.y, pace: role.moveSpeed, seconds: run.restCleanTime, sees: isSeen, came };
    next = isInClean() && driver ? nextMud(wanted(), driver, next) : undefined;
    return next?.way;
  };
  const inReach = (): Sludge | undefined => {
    const { from } = (world.waterGun as WaterGun).getWaterEffArea();
    return wanted().find((lump) => pDistance(lump, from) < REACH && isSeen(lump));
  };
  showWay(world, 'toMud', () => {
    const mud = isInClean() ? inReach() : undefined;
    // The water may lose this mud while the truck turns. Then the marks lead back to it.
    if (mud) next = { mud, way: [], nearest: Number.POSITIVE_INFINITY };
    return isInClean() && !mud ? look() : undefined;
  });
  const raiseOne = () => {
    look();
    next?.mud.rise();
    if (next) game.mgrTip.showMsgTip('前头那滩，自己坐起来了！');
  };
  /** Brings mud up around the truck for the last seconds, so that nobody has to search for it. */
  const flushUp = () => {
    const { role } = world;
    if (!role) return;
    const near = lumps
      .filter(({ id }) => !isBanSluge(id))
      .sort((a, b) => pDistance(a, role) - pDistance(b, role))
      .slice(0, WELLS_UP);
    for (const { id } of near) wellUp(id);
    near[0]?.rise();
  };
  world.addStep('late', 'cleaning', (dt) => {
    if (world.role) trail(world.role);
    if (isInClean()) world.wantedView = OVERVIEW;
    else if (world.wantedView === OVERVIEW) world.lookAsUsual();
    if (!isInClean() || DialogBase.hasDialogExists() || game.mgrAd.bInVideo) return;
    const [bLater, bOpen] = [run.restCleanTime <= HALF, isMainOpen()];
    tryUpdateCleanInfo(dt);
    if (!bLater && run.restCleanTime <= HALF && isInClean()) raiseOne();
    if (!bOpen && isMainOpen()) flushUp();
    sinceHit += dt;
    const gun = world.waterGun;
    if (!(gun instanceof WaterGun)) return;
    gun.mud = showing;
    if (!run.bInShootWater || sinceHit < HIT_INTERVAL) return;
    sinceHit = 0;
    const { from, to, half } = gun.getWaterEffArea();
    for (const lump of showing()) if (distance(lump.position, from, to) < half) lump.hit(world);
  });
});
trips.add({
  name: 'cleanStreet',
  isOn: isInClean,
  tip: '你正在清洁街道!',
  hud: 'bCleanStreet',
  bWantsQuiet: true,
  tipsAt: 116,
  end: (reason) => reason !== 'teleport' && exitClean(),
});
