import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { picture as drawn } from '@/kit/build';
import type { NPCBase } from '@/world/actors/NPCBase';
import { PassingWords } from '@/world/actors/PassingWords';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { DelayAction } from '@/world/behaviour/actions/DelayAction';
import { PathFindingAction } from '@/world/behaviour/actions/PathFindingAction';
import type { BTNode, TreeList } from '@/world/behaviour/BTNode';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { CustomBTAction } from '@/world/behaviour/CustomBTAction';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { nextOf, random } from '@/zvframework/tools/random';
import type { FarmWorkerRow } from '../rows';

export const FARM_CENTRE = 'BuildingAgriculturalCenter';
const SPEED = 100;
const HURRY = 500;
const SHORT_BREAK: [number, number] = [3, 5];
const BEDS = 12;
/** Seconds that an animation of work takes. Animations that aren't listed take `ONE`. */
const seconds: Record<string, number> = { agree: 2.16 };
const ONE = 1;
const blended = ['zhongzi_atk', 'zhongdi_atk', 'fei_atk', 'shuihu_atk', 'chachong_atk', 'agree', 'idle', 'walk'];

/** A kind of work: whether the worker has to do it now, where they stand for it, the animation, and doing it. */
type Kind = readonly [
  can: (workerId: number) => boolean,
  place: (workerId: number) => Point | undefined,
  motion: () => string,
  deed: (workerId: number) => void,
];

/**
 * The work of a hired person on the fields, bed by bed, with pauses for rest, laziness or a look around. An actor who can be hired creates one when
 * it loads its data, and adds `branches` to its behaviour tree for the hours of work.
 */
export class FieldWork {
  private readonly words: PassingWords;
  private mood: keyof FarmWorkerRow['says'] = 'stroll';
  private delayDuration = 0;
  /** The sign above the head of a lazy worker. */
  private asleep: Node | null = null;

  /** `far`: map units from the farm centre beyond which the worker hurries. */
  constructor(
    private readonly actor: NPCBase,
    private readonly id: number,
    private readonly far: number,
  ) {
    this.words = new PassingWords(actor, actor.name, () => nextOf(cfg.get_farm_worker_db(id)?.says[this.mood]));
  }

  get speed(): number {
    const { x, y } = MapData.getPathPointData(FARM_CENTRE)!;
    return Math.hypot(x - this.actor.x, y - this.actor.y) > this.far ? HURRY : SPEED * (1 + game.mgrFarmWorker.calcWorkerSpeedRatio(this.id));
  }
  /** Called when the actor loads its figure. */
  loadRes(): void {
    const node = this.actor.resNode!;
    node.registerInstallEndCallback(() => {
      for (const from of blended) for (const to of blended) if (from !== to) node.spine?.trySetMix(from, to, 0.1);
      this.asleep = node.addChild(drawn('game/farmhands/asleep')).setPosition(16, 92);
      this.asleep.active = false;
    });
    node.registerUninstallEndCallback(() => {
      this.asleep?.destroy();
      this.asleep = null;
    });
  }
  /** Called in each frame while the worker is there. The player can watch them then, so the figure does the work itself. */
  update(): void {
    game.mgrFarmWorker.watchWorker(this.id);
  }
  updateLazy(): void {
    const { mgrFarmWorker: hands } = game;
    const bSpokenTo = this.actor.database?.getData('bTalking') === true;
    if (this.asleep) this.asleep.active = hands.isWorkerWorking(this.id) && hands.isWorkerLazy(this.id) && !bSpokenTo;
    this.words.updateDialogue();
  }

  private goTo(place: () => Point | undefined): BTNode[] {
    return [new CallbackAction(() => this.actor.database!.setData('target', place())), new PathFindingAction(this.actor)];
  }
  /** The way to the fields, for workers who come from far away: they aren't lazy on it. */
  get wayThere(): BTNode[] {
    return this.goTo(() => this.anyBed());
  }
  get branches(): TreeList {
    const { mgrFarmWorker: hands } = game;
    const when = (holds: () => boolean) => new BTPreconditionFun(holds);
    const stand = (mood: typeof this.mood, holds: () => boolean, motion: () => string): BTNode =>
      new CustomBTAction(
        () => {
          this.mood = mood;
          this.actor.playAnim(motion(), 0, true);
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
        ...this.goTo(() => place(this.id)),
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
    return [
      new BTSequence(when(bResting)),
      [stand('work', bResting, () => 'idle')],
      new BTSequence(when(bLazy)),
      [stand('lazy', bLazy, () => hands.getLazyAnim(this.id))],
      ...kinds.flatMap(work),
      new BTSequence(),
      [...this.wayThere, new CallbackAction(() => this.lookRound()), new DelayAction(...SHORT_BREAK)],
    ];
  }
  private startWork(motion: string): void {
    this.mood = 'work';
    this.actor.forward(game.mgrFarmWorker.getForward(this.id));
    this.actor.playAnim(motion, 0, true);
    this.actor.resNode?.spine?.setTimeScale(1 + game.mgrFarmWorker.calcWorkerSpeedRatio(this.id));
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
    this.actor.playIdleAnim();
  }
}
