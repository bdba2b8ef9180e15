import { cfg } from '@/cfg';
import { SPINE_DB_ID } from '@/cfgIds';
import type { Node } from '@/engine/node';
import { type Tween, tween } from '@/engine/tween';
import { isInterrupted } from '@/kit/isInterrupted';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { phaseProgress } from '../progress';
import { type ContracterLongTermMoveBrickStageRow, UNLIMITED_BUFF_ID } from '../rows';
import type { vEngineeringLongTermDialog } from '../views/vEngineeringLongTermDialog';
import { ComContracterMoveBrick, type SitePlan } from './ComContracterMoveBrick';
import type { LongTermMoveBrickWorker } from './LongTermMoveBrickWorker';
import type { ProjectHouse } from './ProjectHouse';

/** Scale of people: larger than in town, because the site is seen from nearer. */
const PERSON = 0.56;

/** The site of the long project. Each day goes on with what was built before. */
export class ComContracterLongTerm extends ComContracterMoveBrick {
  declare panel: vEngineeringLongTermDialog;
  declare workers: LongTermMoveBrickWorker[];
  aidInitPos!: Node;
  baoAnShowPos!: Node;
  house!: ProjectHouse;

  private project!: ContracterLongTermMoveBrickStageRow;
  private phase = 1;
  private spine: Spine | null = null;
  private spineBaoAn: Spine | null = null;
  /** Walk of the helper 小佟. `update` advances it, so that he stops while the site stands still. */
  private aidsWay: Tween<Spine> | null = null;
  private guardsWay: Tween<Spine> | null = null;

  protected override drawStage(): void {
    this.project = cfg.get_contracter_long_term_move_brick_stage_db(1)!;
    this.phase = game.mgrContracter.getCurLongTermPhase();
    this.house.build(this.phase);
    this.movedBricks = structuredClone(game.mgrContracter.getLongTermMovedBricks() ?? {});
  }
  protected override get plan(): SitePlan {
    const { productionLines, basketGroups, basketAmount, targets1, targets2, targets3 } = this.project;
    const at = this.phase - 1;
    return {
      productionLines: productionLines[at]!,
      basketGroup: basketGroups[at]!,
      basketAmount,
      targets: [targets1, targets2, targets3][at]!,
    };
  }
  protected override startWorker(worker: LongTermMoveBrickWorker, workerId: string): void {
    worker.tryStart(workerId, this, true);
  }
  /** The long project has no time of its own: it ends by the clock of the town. */
  protected override updateGameTime(): void {}

  override finishOrder(basket: Parameters<ComContracterMoveBrick['finishOrder']>[0]): void {
    super.finishOrder(basket);
    game.mgrContracter.setLongTermMovedBricks(this.movedBricks);
  }
  /** Progress of the phase in percent, with two decimals. */
  override get curProgress(): number {
    return phaseProgress(this.movedBricks, this.plan.targets);
  }

  override update(dt: number): void {
    super.update(dt);
    if (isInterrupted(this.panel)) return;
    this.aidsWay?.advance(dt);
    this.guardsWay?.advance(dt);
  }
  private enter(id: string, animation: string, last: Spine | null): Spine {
    if (last?.isValid) game.mgrPool.put(last);
    const spine = this.nodeRoot.addChild(game.mgrPool.get('spine', id)!, 10_000);
    spine.position = this.aidInitPos;
    this.face(spine, animation, -1);
    return spine;
  }
  private face(spine: Spine, animation: string, side: 1 | -1): void {
    spine.play(animation);
    spine.scaleX = side * PERSON;
    spine.scaleY = PERSON;
  }

  /** Lets 小佟 run to a sick worker with medicine. */
  callAid(): void {
    const sick = this.workers.findLast((worker) => worker.isInSick());
    if (!sick) return;
    const spine = this.enter(SPINE_DB_ID.knpc_22, 'walk', this.spine);
    this.spine = spine;
    const { x, y } = sick.node;
    this.aidsWay = tween(spine)
      .to(1, { x, y })
      .call(() => spine.play('bz'))
      .delay(1)
      .call(() => {
        if (sick.isInSick()) sick.addbuff(sick.isInCold() ? UNLIMITED_BUFF_ID.zqy : UNLIMITED_BUFF_ID.blg);
        this.face(spine, 'walk', 1);
      })
      .to(1, { x: this.aidInitPos.x, y: this.aidInitPos.y });
  }

  /** Lets a guard come, because the neighbours complain about the noise at night. */
  callBaoAn(): void {
    const spine = this.enter(SPINE_DB_ID.kbaoan, 'baoan__run', this.spineBaoAn);
    this.spineBaoAn = spine;
    this.guardsWay = tween(spine)
      .to(1, { x: this.baoAnShowPos.x, y: this.baoAnShowPos.y })
      .call(() => {
        spine.play('baoan_idle');
        this.panel.showBaoAnBubble();
      });
  }
  override onDestroy(): void {
    for (const spine of [this.spine, this.spineBaoAn]) if (spine?.isValid) game.mgrPool.put(spine);
  }
}
