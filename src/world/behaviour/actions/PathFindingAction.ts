import type { Point } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import { PathWalk } from '@/world/actors/PathWalk';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';
import { BTPreconditionNull, NullFunction } from '../preconditions/BTPreconditionNull';

/**
 * Walks to "target" along the pavements, round everything that stands in the way, and then calls "pathFindCallback". If no way leads there, it ends
 * without that call. `bFastMoveOutScreen`: hurries while the goal is far away.
 */
export class PathFindingAction extends BTAction {
  private readonly way = new PathWalk(true);

  constructor(
    private readonly actor: Actor,
    private readonly bFastMoveOutScreen = false,
  ) {
    super(new BTPreconditionNull('target', NullFunction.NotNull));
  }
  override enter(): void {
    this.way.begin();
  }
  override execute(dt: number): BTResult {
    const state = this.way.step(this.actor, this.database!.getData<Point>('target')!, dt, this.bFastMoveOutScreen);
    if (state === 'walking') return BTResult.Running;
    if (state === 'arrived') this.database!.getData<() => void>('pathFindCallback')?.();
    return BTResult.Ended;
  }
  override exit(): void {
    this.database!.setData('pathFindCallback', null);
    this.database!.setData('target', null);
  }
}
