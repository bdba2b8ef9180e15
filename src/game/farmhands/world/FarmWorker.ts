import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { picture as drawn } from '@/kit/build';
import { ACTOR_RES_TYPE } from '@/world/actors/ActorResNode';
import { NPCBase } from '@/world/actors/NPCBase';
import { PassingWords } from '@/world/actors/PassingWords';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { DelayAction } from '@/world/behaviour/actions/DelayAction';
import { FadeInAction } from '@/world/behaviour/actions/FadeInAction';
import { FadeOutAction } from '@/world/behaviour/actions/FadeOutAction';
import { ListenAction } from '@/world/behaviour/actions/ListenAction';
import { PathFindingAction } from '@/world/behaviour/actions/PathFindingAction';
import { PauseAction } from '@/world/behaviour/actions/PauseAction';
import type { BTNode, TreeList } from '@/world/behaviour/BTNode';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { CustomBTAction } from '@/world/behaviour/CustomBTAction';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { random, randomFloat, randomOne } from '@/zvframework/tools/random';
import type { FarmWorkerRow } from '../rows';

const CENTRE = 'BuildingAgriculturalCenter';
/** They come out of its door, and beside it. */
const DOOR = 100;
const SPEED = 100;
/** Farther away than this nobody dawdles. */
const FAR = { from: 10_000, speed: 500 };
const BEDS = 12;
const SHORT_BREAK: [number, number] = [3, 5];
/** Seconds that a motion takes. */
const seconds: Record<string, number> = { agree: 2.16 };
const ONE = 1;
const blended = ['zhongzi_atk', 'zhongdi_atk', 'fei_atk', 'shuihu_atk', 'chachong_atk', 'agree', 'idle', 'walk'];

/** A kind of work: whether it is his turn, where he stands for it, how it looks, and doing it. */
type Kind = readonly [
  can: (workerId: number) => boolean,
  place: (workerId: number) => Point | undefined,
  motion: () => string,
  deed: (workerId: number) => void,
];

/** Comes out of the farm centre when his day begins, does his work bed by bed, and goes back in. */
class FarmWorker extends NPCBase {
  private readonly roleData: FarmWorkerRow = cfg.get_farm_worker_db(this.id)!;
  private readonly words = new PassingWords(this, this.name, () => randomOne(this.roleData.says[this.mood]));
  private mood: keyof FarmWorkerRow['says'] = 'stroll';
  /** Indoors. */
  private bOut = true;
  private delayDuration = 0;
  /** Over his head, while he does nothing though he should. */
  private asleep: Node | null = null;

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    this.setContentSize(72, 115);
    this.opacity = 0;
    this.interactiveName = cfg.get_fix_NPC_feedback_db(this.id)?.npcTag ?? this.name;
    const saved = game.mgrGame.getNpcState(this.name, this.id);
    const { x, y } = saved && game.mgrGame.isWalkable(saved) ? saved : this.door();
    this.x = x;
    this.y = y;
  }
  private door(): Point {
    const { x, y } = game.mgrGame.getPathPointData(CENTRE)!;
    return { x: x + randomFloat(-DOOR, DOOR), y };
  }

  // ——— what he does

  override createAITree(): void {
    const { mgrFarmWorker: hands } = game;
    const when = (holds: () => boolean) => new BTPreconditionFun(holds);
    const goTo = (place: () => Point | undefined) => [
      new CallbackAction(() => this.database!.setData('target', place())),
      new PathFindingAction(this),
    ];
    const goIn = () => [new FadeOutAction(this), new CallbackAction(() => this.goIn()), new PauseAction(this)];
    const stand = (mood: typeof this.mood, holds: () => boolean, motion: () => string): BTNode =>
      new CustomBTAction(
        () => {
          this.mood = mood;
          this.playAnim(motion(), 0, true);
        },
        holds,
        null,
        this,
      );
    const bResting = () => hands.isWorkerRest(this.id);
    const bLazy = () => hands.isWorkerLazy(this.id);
    const work = ([can, place, motion, deed]: Kind): [BTNode, TreeList] => [
      new BTSequence(when(() => can(this.id))),
      [
        ...goTo(() => place(this.id)),
        new CustomBTAction(
          () => this.startWork(motion()),
          this.strike,
          () => deed(this.id),
          this,
        ),
      ],
    ];
    const kinds: Kind[] = [
      [hands.canPlow, hands.getPlowPos, hands.getPlowAnim, hands.plow],
      [hands.canSeeding, hands.getSeedingPos, hands.getSeedingAnim, hands.seeding],
      [hands.canFeeding, hands.getFeedingPos, hands.getFeedingAnim, hands.feeding],
      [hands.canWatering, hands.getWateringPos, hands.getWateringAnim, hands.watering],
      [hands.canDisinsection, hands.getDisinsectionPos, hands.getDisinsectionAnim, hands.disinsection],
      [hands.canHarvest, hands.getHarvestPos, hands.getHarvestAnim, hands.harvest],
    ];

    this.root = new BTPrioritySelector();
    this.root.setTree([
      new BTSequence(when(() => hands.areWorkersAway())),
      goIn(),
      new ListenAction(this),
      new BTSequence(when(() => !hands.isWorkerWorking(this.id) && this.bOut)),
      [new PauseAction(this)],
      new BTSequence(when(() => !hands.isWorkerWorking(this.id))),
      [...goTo(() => this.door()), ...goIn()],
      new BTSequence(when(() => this.bOut)),
      [new FadeInAction(this), new CallbackAction(() => this.comeOut())],
      new BTSequence(when(bResting)),
      [stand('work', bResting, () => 'idle')],
      new BTSequence(when(bLazy)),
      [stand('lazy', bLazy, () => hands.getLazyAnim(this.id))],
      ...kinds.flatMap(work),
      new BTSequence(),
      [...goTo(() => this.anyBed()), new CallbackAction(() => this.lookRound()), new DelayAction(...SHORT_BREAK)],
    ]);
  }
  private goIn(): void {
    this.bOut = true;
  }
  private comeOut(): void {
    this.bOut = false;
  }
  private startWork(motion: string): void {
    this.mood = 'work';
    this.forward(game.mgrFarmWorker.getForward(this.id));
    this.playAnim(motion, 0, true);
    this.resNode?.spine?.setTimeScale(1 + game.mgrFarmWorker.calcWorkerSpeedRatio(this.id));
    this.delayDuration = seconds[motion] ?? ONE;
  }
  private strike(dt: number): boolean {
    this.delayDuration -= dt;
    return this.delayDuration > 0;
  }
  private anyBed(): Point | undefined {
    const fieldId = game.mgrFarmWorker.getWorkerByWorkerId(this.id)?.hireFields[0] ?? 0;
    return game.mgrFarm.getGridPos(fieldId, random(1, BEDS))?.pos;
  }
  private lookRound(): void {
    this.mood = 'stroll';
    this.playIdleAnim();
  }

  // ——— how he looks

  override loadRes(): void {
    const { spineId, spineSkin } = this.roleData;
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.spine, path: spineId });
    super.loadRes();
    this.resNode!.registerInstallEndCallback(() => {
      const spine = this.resNode?.spine;
      spine?.trySetSkin(spineSkin);
      for (const from of blended) for (const to of blended) if (from !== to) spine?.trySetMix(from, to, 0.1);
      this.asleep = this.resNode!.addChild(drawn('game/farmhands/asleep')).setPosition(16, 92);
      this.asleep.active = false;
    });
    this.resNode!.registerUninstallEndCallback(() => {
      this.asleep?.destroy();
      this.asleep = null;
    });
  }
  override get moveSpeed(): number {
    const { x, y } = game.mgrGame.getPathPointData(CENTRE)!;
    return Math.hypot(x - this.x, y - this.y) > FAR.from ? FAR.speed : SPEED * (1 + game.mgrFarmWorker.calcWorkerSpeedRatio(this.id));
  }
  override update(dt: number): void {
    super.update(dt);
    if (!this.bOut) game.mgrFarmWorker.watchWorker(this.id);
  }
  override updateLazy(): void {
    game.mgrGame.setNpcState(this.name, this.id, this.x, this.y, 0);
    if (this.bOut) {
      this.hideInteractiveTitle();
      return;
    }
    if (this.asleep) this.asleep.active = game.mgrFarmWorker.isWorkerLazy(this.id);
    this.showGenerallInteractiveTitle();
    this.words.updateDialogue();
  }
}

populate('game', (world) => {
  if (game.mgrGame.mapId !== 1) return;
  for (const { id, bCreateNewRow } of Object.values(cfg.get_farm_worker_db_map()))
    if (bCreateNewRow) world.addActor(new FarmWorker(`farmWorker_${id}`, id, world.node));
});
