import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { ACTOR_RES_TYPE } from '@/world/actors/ActorResNode';
import { NPCBase } from '@/world/actors/NPCBase';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { FadeInAction } from '@/world/behaviour/actions/FadeInAction';
import { FadeOutAction } from '@/world/behaviour/actions/FadeOutAction';
import { ListenAction } from '@/world/behaviour/actions/ListenAction';
import { PathFindingAction } from '@/world/behaviour/actions/PathFindingAction';
import { PauseAction } from '@/world/behaviour/actions/PauseAction';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { randomFloat } from '@/zvframework/tools/random';
import { FARM_CENTRE, FieldWork } from './FieldWork';

/** Map units to both sides of the door in which workers appear. */
const DOOR_RANGE = 100;
const FAR = 10_000;

/** A worker who comes out of the farm centre when their day begins, works bed by bed, and goes back in. */
class FarmWorker extends NPCBase {
  private readonly fields = new FieldWork(this, this.id, FAR);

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
    const { x, y } = game.mgrGame.getPathPointData(FARM_CENTRE)!;
    return { x: x + randomFloat(-DOOR_RANGE, DOOR_RANGE), y };
  }

  override createAITree(): void {
    const { mgrFarmWorker: hands } = game;
    const when = (holds: () => boolean) => new BTPreconditionFun(holds);
    const goIn = () => [new FadeOutAction(this), new CallbackAction(() => this.goIn()), new PauseAction(this)];
    this.root = new BTPrioritySelector();
    this.root.setTree([
      new BTSequence(when(() => hands.areWorkersAway())),
      goIn(),
      new ListenAction(this),
      new BTSequence(when(() => !hands.isWorkerWorking(this.id) && this.bOut)),
      [new PauseAction(this)],
      new BTSequence(when(() => !hands.isWorkerWorking(this.id))),
      [new CallbackAction(() => this.database!.setData('target', this.door())), new PathFindingAction(this), ...goIn()],
      new BTSequence(when(() => this.bOut)),
      [new FadeInAction(this), new CallbackAction(() => this.comeOut())],
      ...this.fields.branches,
    ]);
  }
  /** Whether the worker is indoors, as at the beginning. */
  private get bOut(): boolean {
    return this.database?.getData('bOut') !== false;
  }
  private goIn(): void {
    this.database!.setData('bOut', true);
  }
  private comeOut(): void {
    this.database!.setData('bOut', false);
  }

  override loadRes(): void {
    const { spineId, spineSkin } = cfg.get_farm_worker_db(this.id)!;
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.spine, path: spineId });
    super.loadRes();
    this.resNode!.registerInstallEndCallback(() => this.resNode?.spine?.trySetSkin(spineSkin));
    this.fields.loadRes();
  }
  override get moveSpeed(): number {
    return this.fields.speed;
  }
  override update(dt: number): void {
    super.update(dt);
    if (!this.bOut) this.fields.update();
  }
  override updateLazy(): void {
    game.mgrGame.setNpcState(this.name, this.id, this.x, this.y, 0);
    if (this.bOut) {
      this.hideInteractiveTitle();
      return;
    }
    this.showGenerallInteractiveTitle();
    this.fields.updateLazy();
  }
}

populate('game', (world) => {
  if (game.mgrGame.mapId !== 1) return;
  for (const { id, bCreateNewRow } of Object.values(cfg.get_farm_worker_db_map()))
    if (bCreateNewRow) world.addActor(new FarmWorker(`farmWorker_${id}`, id, world.node));
});
