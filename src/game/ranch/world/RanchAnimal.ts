import { PATH_POINT_DB_ID } from '@/cfgIds';
import { contains, type Point, type Rect } from '@/engine/geometry';
import { Animal } from '@/world/actors/Animal';
import { besideRole, Following, farFromRole, keepsUp, LEFT_BEHIND } from '@/world/actors/Following';
import { MAP_SCALE } from '@/world/actors/NPCBase';
import type { TitlePlace } from '@/world/actors/theWorld';
import { GameController } from '@/world/control/GameController';
import { populate, spawnOn } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND, type SoundId } from '@/zvframework/sounds';
import { clamp } from '@/zvframework/tools/data';
import { randomFloat, randomOne } from '@/zvframework/tools/random';
import { actorOf, RANCH_ANIM_TYPE, RANCH_GROWTH_STAGE, RANCH_STATE, type RanchAnimType } from '../codes';
import { figureOf, moodOf, wearsOf } from '../looks';
import type { Cattle } from '../record';
import type { RanchCattleRow } from '../rows';
import { sheds } from './places';

const { child } = RANCH_GROWTH_STAGE;
const { followRole, backToCowshed, free, pregnant } = RANCH_STATE;
const showConfig: TitlePlace = { interactiveDisX: 150, interactiveDisY: 100, titleOffsetX: 0, titleOffsetY: 118 };
const hpConfig = { interactiveDisX: 150, interactiveDisY: 100, titleOffsetX: 0, titleOffsetY: 100 } as const;
/** `GLAD`: seconds for which an animal is happy after a chore. `FLIGHT`: seconds in which a dead one flies to heaven. */
const [GLAD, FLIGHT] = [1.8, 2.4];
/** Map units a second: strolling on the grass, and following a hurried player. */
const [STROLL, HURRY] = [60, 165];
/** Map units from a door to the two points, before and behind it, through which an animal walks. */
const STEP = 44;
/** Seconds until a passer-by says something about an animal that follows the player. */
const STARE = [9, 16] as const;
const stares: Record<RanchAnimType, readonly string[]> = {
  [RANCH_ANIM_TYPE.cattle]: [
    '妈，那只狗好大！',
    '牛走人行道，守规矩。',
    '它有票吗？',
    '让一让，让牛先走。',
    '我昨晚没睡好吗？',
    '它比我会过马路。',
    '别按喇叭，它会回头。',
  ],
  [RANCH_ANIM_TYPE.sheep]: ['谁家的被子自己走了？', '一只……我困了。', '它比我穿得暖和。', '让羊先走，它着急。', '这云怎么飘这么低？'],
  [RANCH_ANIM_TYPE.chicken]: ['鸡也进城了？', '它走得比我有气势。', '别踩着，它先来的。', '晚饭自己走过来了？……开玩笑的。'],
};
/** `CURIOUS`: chance that the next walk of an animal leads to the player. `BESIDE`: how near it comes. */
const CURIOUS = 0.5;
const BESIDE = [80, 330] as const;
/** Game seconds out of sight after which an animal is put where it belongs. */
const UNSEEN = 240;
/** Seconds between two walks over the grass. */
const STAY = [4, 13] as const;

interface Kind {
  size: number;
  /** Motions: `usual` on the grass, `rests` in the shed, and `pastimes` now and then. */
  usual: string;
  rests: string;
  pastimes: readonly string[];
  /** Button for what the animal gives: kind of sign, word and picture. */
  gives: readonly [kind: string, says: string, deed: string];
  voice: SoundId;
  /** Sound while the player milks, shears, or collects eggs. */
  work: SoundId;
}
const beast = { usual: 'chicao', rests: 'wo' } as const;
const kinds: Record<RanchAnimType, Kind> = {
  [RANCH_ANIM_TYPE.cattle]: {
    ...beast,
    size: 1.5,
    pastimes: ['idle', 'wash', 'proud', 'roll', 'idle'],
    gives: ['cattleMilk', '挤奶', 'glass-of-milk'],
    voice: SOUND.moo,
    work: SOUND.milking,
  },
  [RANCH_ANIM_TYPE.sheep]: {
    ...beast,
    size: 1.5,
    pastimes: ['happy', 'idle', 'wash', 'roll'],
    gives: ['cattleShearing', '剪毛', 'scissors'],
    voice: SOUND.baa,
    work: SOUND.shearing,
  },
  [RANCH_ANIM_TYPE.chicken]: {
    size: 1.2,
    usual: 'eat',
    rests: 'wo',
    pastimes: ['idle', 'run', 'wo'],
    gives: ['cattleShearing', '捡蛋', 'egg'],
    voice: SOUND.cluck,
    work: SOUND.cluck,
  },
};
/** An animal of the herd. It looks as its record says, and walks where it belongs. */
export class RanchAnimal extends Animal {
  info: Cattle | undefined;
  cattleData: RanchCattleRow | undefined;
  /** Extra distance to the player, so that animals that follow don't overlap. */
  space = 0;
  bCattleFlySky = false;
  bCattleTouch = false;
  bCattleMilk = false;
  cattleMilkItems: readonly [itemId: number, amount: number] | null = null;
  private readonly following = new Following(this, () => besideRole(50 + this.space));
  private stage = child as number;
  private gladLeft = 0;
  /** Corners of the way on which it is walking, the next one first. */
  private way: Point[] = [];
  private stayLeft = randomFloat(...STAY);
  private stareIn = 4;
  private lastSeen = Number.POSITIVE_INFINITY;

  private get animType(): RanchAnimType {
    return this.cattleData!.animType;
  }
  private get kind(): Kind {
    return kinds[this.animType];
  }
  protected override get figure(): string {
    return this.cattleData ? figureOf(this.cattleData, this.stage) : '';
  }
  protected override get size(): number {
    return this.kind.size;
  }
  override get moveSpeed(): number {
    if (this.info?.state === followRole) return keepsUp(this, HURRY);
    return this.way.length > 1 ? HURRY : STROLL;
  }

  override loadBaseData(): void {
    super.loadBaseData();
    const { mgrGame, mgrRanch } = game;
    this.info = mgrRanch.getCattleByUid(this.id);
    this.cattleData = mgrRanch.getCattleDbData(this.info?.cattleId ?? 0);
    this.stage = this.info?.growthStage ?? child;
    // Animals on the ranch are updated by whole game hours, so they need no updates here while they are out of sight.
    this.bGlobalUpdate = this.info?.state === followRole;
    this.space = (this.id % 6) * 20;
    this.setContentSize(130, 80);
    const known = mgrGame.getNpcState(this.name, this.id);
    const bStays = this.info && this.info.state !== followRole;
    const found = known ?? (bStays ? this.somewhere() : (GameController.ins?.role ?? mgrGame.getRolePos()));
    // The town may have changed since the place was saved.
    const at = mgrGame.isWalkable(found) ? found : (mgrGame.getPathPointData(PATH_POINT_DB_ID.kBuildingRanchGrasslandStand) ?? found);
    this.x = at.x;
    this.y = at.y;
    if (!known) mgrGame.setNpcState(this.name, this.id, this.x, this.y, 0, game.mgrGameTimer.getCurTime());
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_RANCH_DESTROY_CATTLE]: (uid) => uid === this.id && this.leave(),
      [MESSAGE.MSG_RANCH_CATTLE_FLY_SKY]: (uid) => uid === this.id && this.flySky(),
      [MESSAGE.MSG_RANCH_CATTLE_TOUCH]: (uid) => uid === this.id && this.beGlad('bCattleTouch'),
      [MESSAGE.MSG_RANCH_CATTLE_MILK]: ({ uid, items }) => {
        if (uid !== this.id) return;
        this.cattleMilkItems = items;
        this.beGlad('bCattleMilk');
        if (items[1] > 0) GameController.ins?.addItemTip(...items);
      },
    });
  }
  protected override onAppear(): void {
    const spine = this.resNode?.spine;
    const row = this.cattleData;
    if (!spine || !row) return;
    this.wear(row.prefab);
    for (const [slot, thing] of Object.entries(wearsOf(row, this.info!.growthStage))) spine.trySetAttachment(slot, thing);
    spine.scale = MAP_SCALE * this.size;
  }

  // ——— behaviour

  override update(dt: number): void {
    const { info } = this;
    if (!info || info.state === pregnant) return;
    if (this.gladLeft > 0) this.enjoy(dt);
    else if (info.bDead) this.act('die_idle');
    else if (info.state === followRole) this.follow(dt);
    else this.live(dt);
  }
  private follow(dt: number): void {
    this.stareIn -= dt;
    if (this.stareIn <= 0) this.stareAtMe();
    if (this.following.step(dt)) return;
    if (farFromRole(this) < LEFT_BEHIND) this.passTime(dt, 'idle', this.kind.pastimes);
  }
  private live(dt: number): void {
    const at = game.mgrGameTimer.getCurTime();
    // After some time out of sight the animal has reached its place.
    if (at - this.lastSeen > UNSEEN && !this.isHome()) this.goHome();
    this.lastSeen = at;
    if (this.way.length > 0) {
      this.walk(dt);
      return;
    }
    if (!this.isHome()) {
      // An animal far outside is put home at once, because the way would take too long.
      if (this.isLost()) this.goHome();
      else this.way = this.wayHome();
      return;
    }
    this.stayLeft -= dt;
    if (this.stayLeft <= 0) {
      this.stayLeft = randomFloat(...STAY);
      this.way = [this.somewhere()];
      return;
    }
    const mood = moodOf(this.info!, this.cattleData!, this.usual);
    this.passTime(dt, mood, mood === this.usual ? this.kind.pastimes : [mood]);
  }
  private get usual(): string {
    return this.info!.state === free ? this.kind.usual : this.kind.rests;
  }
  /** Lets a passer-by remark on an animal that follows the player. Without a passer-by the animal calls. */
  private stareAtMe(): void {
    this.stareIn = randomFloat(...STARE);
    const passerby = this.active ? GameController.ins?.getNearbyActorsFlyer(420, 300)[0] : undefined;
    if (passerby) passerby.playBubble(randomOne(stares[this.animType])!);
    else this.cry(this.kind.voice);
  }

  // ——— the home and the way there

  private get homeArea(): Rect | null | undefined {
    return this.info!.state === backToCowshed ? game.mgrRanch.getHomeArea(this.animType) : game.mgrRanch.getMeadow();
  }
  private isHome(): boolean {
    const area = this.homeArea;
    return !area || contains(area, this.position);
  }
  private isLost(): boolean {
    const meadow = game.mgrRanch.getMeadow();
    return !meadow || Math.abs(this.x - meadow.x - meadow.width / 2) > meadow.width || Math.abs(this.y - meadow.y) > 1300;
  }
  /** Returns the next place for a walk. On the grass every second one is beside the player. */
  private somewhere(): Point {
    const { mgrRanch } = game;
    const role = GameController.ins?.role;
    const meadow = mgrRanch.getMeadow();
    if (this.info!.state === free && role && meadow && contains(meadow, role.position) && randomFloat(0, 1) < CURIOUS) {
      const turn = randomFloat(0, 2 * Math.PI);
      const near = { x: role.x + Math.cos(turn) * randomFloat(...BESIDE), y: role.y + (Math.sin(turn) * randomFloat(...BESIDE)) / 2 };
      if (contains(meadow, near)) return near;
    }
    const [x, y] =
      this.info!.state === backToCowshed ? mgrRanch.getOneRandomPosInCowshedArea(this.animType) : mgrRanch.getOneRandomPosInFreeGrazeArea();
    return { x, y };
  }
  /** Called for an animal that should be in its shed. Out of sight it is there at once, so that the door needn't wait. */
  comeIn(): void {
    if (!this.active && !this.isHome()) this.goHome();
  }
  private goHome(): void {
    const { x, y } = this.somewhere();
    this.way = [];
    this.setPosition(x, y);
  }
  /** Returns the way to where the animal belongs, through the door of its shed. */
  private wayHome(): Point[] {
    const door = sheds[this.animType]?.door;
    const goal = this.somewhere();
    if (!door || game.mgrRanch.isRanchAfterCata()) return [goal];
    const through = [
      { x: door.x, y: door.y - STEP },
      { x: door.x, y: door.y + STEP },
    ];
    return [...(this.info!.state === backToCowshed ? through : through.reverse()), goal];
  }
  private walk(dt: number): void {
    const next = this.way[0]!;
    const [dx, dy] = [next.x - this.x, next.y - this.y];
    const left = Math.hypot(dx, dy);
    const step = this.moveSpeed * dt;
    this.act(this.way.length > 1 ? 'run' : 'walk');
    this.forward(dx);
    if (left > step) {
      this.x += (dx / left) * step;
      this.y += (dy / left) * step;
      return;
    }
    this.x = next.x;
    this.y = next.y;
    this.way.shift();
  }

  // ——— joy at being petted or milked

  private beGlad(why: 'bCattleTouch' | 'bCattleMilk'): void {
    this[why] = true;
    this.gladLeft = GLAD;
    if (why === 'bCattleMilk') game.mgrSound.play(this.kind.work);
    else this.cry(this.kind.voice);
    const role = GameController.ins?.role;
    if (role) this.forward(role.x - this.x);
  }
  private enjoy(dt: number): void {
    this.gladLeft -= dt;
    if (this.bCattleFlySky) {
      this.y += 190 * dt;
      this.opacity = Math.min(255, (this.gladLeft / FLIGHT) * 400);
    } else if (this.animType !== RANCH_ANIM_TYPE.chicken) this.act(this.bCattleTouch ? 'happy' : 'proud');
    if (this.gladLeft > 0) return;
    if (this.bCattleFlySky) this.leave();
    this.bCattleTouch = false;
    this.bCattleMilk = false;
  }
  private flySky(): void {
    this.bCattleFlySky = true;
    this.gladLeft = FLIGHT;
  }
  private leave(): void {
    this.hideInteractiveTitle();
    const world = GameController.ins;
    world?.hideHp(this);
    world?.removeActor(this);
    if (world) world.allCattles = world.allCattles.filter((other) => other !== this);
  }

  // ——— look and signs

  override updateLazy(): void {
    const { mgrGame, mgrPerform, mgrRanch } = game;
    const { info } = this;
    if (!info || !mgrRanch.getCattleByUid(this.id) || info.state === pregnant) {
      if (info?.state === pregnant) this.opacity = 0;
      this.hideSigns();
      return;
    }
    if (!this.bCattleFlySky) this.opacity = mgrPerform.isPerforming() ? 0 : 255;
    if (info.state === followRole && mgrRanch.isStayInRanch()) {
      mgrRanch.doNewCattleEnterRanch(this.id);
      // The animal may still have been far behind the player.
      if (this.isLost()) this.goHome();
    }
    this.bGlobalUpdate = info.state === followRole;
    mgrGame.setNpcState(this.name, this.id, this.x, this.y, 0, mgrGame.getNpcState(this.name, this.id)?.param);
    this.refreshBigSmall();
    if (!this.active) return;
    this.refreshLook(info);
    if (info.state === followRole) this.hideSigns();
    else {
      this.showTitle(info);
      this.showHp();
    }
  }
  private hideSigns(): void {
    this.hideInteractiveTitle();
    GameController.ins?.hideHp(this);
  }
  private refreshLook(info: Cattle): void {
    const spine = this.resNode?.spine;
    const row = this.cattleData;
    if (!spine || !row) return;
    // A shorn sheep has a look of its own until its wool has grown.
    if (row.animType === RANCH_ANIM_TYPE.sheep) this.wear(info.todayTrigMilkNum > 0 && !info.bWaitMilk ? 'sheepShorn' : row.prefab);
    // A hungry chicken gets a bowl, because it has no motion for hunger.
    if (row.animType === RANCH_ANIM_TYPE.chicken) spine.trySetAttachment('bowl', game.mgrRanch.isCattleHunger(this.id) ? 'bowl' : '');
  }
  /** Changes the figure if the animal has grown up since the last look. */
  private refreshBigSmall(): void {
    const { growthStage } = this.info!;
    if (growthStage === this.stage) return;
    const bNewFigure = this.stage === child || growthStage === child;
    this.stage = growthStage;
    if (bNewFigure) this.dropResNode();
    if (bNewFigure && this.active) this.tryLoadRes();
  }
  private showTitle(info: Cattle): void {
    const { mgrDirector, mgrRanch } = game;
    const sign = (kind: string, label: string, deed: string, onClick: () => void) =>
      this.showSpecialInteractiveTitle({ kind, label, deed, bYields: false, place: showConfig, onClick });
    if (this.bCattleFlySky || this.bCattleTouch || this.bCattleMilk) this.hideInteractiveTitle();
    else if (info.bDead)
      sign('cattleDead', '送别', 'headstone', () =>
        mgrDirector.openDialog('vRanchFlySkyDeadCattleDialog', { UUId: this.id, fCallBack: () => this.bCattleFlySky || this.leave() }),
      );
    else if (info.bWaitTouch) sign('cattleTouch', '摸摸', 'raised-hand', () => mgrRanch.tryDoTouchCattle(this.id));
    else if (info.bWaitMilk) sign(...this.kind.gives, () => mgrRanch.tryDoOutMilkCattle(this.id));
    else
      this.showSpecialInteractiveTitle({
        kind: 'talk',
        label: info.name,
        place: showConfig,
        onClick: () => mgrDirector.openDialog('vRanchCattleDialog', { uid: this.id }),
      });
  }
  /** Shows fullness and mood to a player beside the animal. Returns whether it did. */
  showHp(force = false): boolean {
    const world = GameController.ins;
    const info = this.info;
    const row = this.cattleData;
    const role = world?.role;
    if (!world || !role || !info || !row) return false;
    const { interactiveDisX, interactiveDisY, titleOffsetX, titleOffsetY } = hpConfig;
    const bNear = Math.abs(role.x - this.x) < interactiveDisX && Math.abs(role.y - this.y) < interactiveDisY;
    if (!bNear || !this.active || (this.opacity === 0 && !force)) {
      world.hideHp(this);
      return false;
    }
    const stage = info.growthStage;
    const [full, fell] = [info.full / row.baseFulls[stage]!, info.fell / row.baseFells[stage]!];
    world.showHp(this, titleOffsetX, titleOffsetY, clamp(full, 0, 1), clamp(fell, 0, 1));
    return true;
  }
}

function bring(world: GameController, uid: number): void {
  const row = game.mgrRanch.getCattleDbData(game.mgrRanch.getCattleByUid(uid)?.cattleId ?? 0);
  if (row) world.allCattles.push(world.addActor(new RanchAnimal(actorOf(row.animType, uid), uid, world.node)));
}
populate('game', (world) => {
  for (const uid of Object.keys(game.mgrRanch.getCattleInfos())) bring(world, Number(uid));
});
spawnOn('MSG_RANCH_NEW_CATTLE', bring);
