import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import type { TreeList } from '@/world/behaviour/BTNode';
import { BTParallelFlexible } from '@/world/behaviour/BTParallelFlexible';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { CustomBTAction } from '@/world/behaviour/CustomBTAction';
import { BTPreconditionBool } from '@/world/behaviour/preconditions/BTPreconditionBool';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import { game } from '@/zvframework/game';
import {
  ExpressActFindLeavePos,
  ExpressActIdle,
  ExpressActMoveWithTarget,
  ExpressActNpcLeave,
  ExpressActPause,
  ExpressActRandomAreaPos,
  ExpressActWait,
  ExpressActWaitCircle,
} from './actions';
import { ExpressBTNodeQueue } from './ExpressBTNodeQueue';
import type { ExpressNpcBase } from './ExpressNpcBase';
import type { ExpressNpcTalks } from './ExpressNpcTalks';

// What customers have in common, as branches of their trees. A branch is a node with the list of its steps behind it.

/** How much faster one runs from a cockroach. */
const PANIC = 6;
/** The first branch that may run wins. */
export function plant(npc: ExpressNpcBase, branches: TreeList): void {
  npc.ai.root = new BTPrioritySelector();
  npc.ai.root.setTree(branches);
}
export const call = (what: () => void): CallbackAction => new CallbackAction(what);
export const when = (is: () => boolean): BTPreconditionFun => new BTPreconditionFun(is);
/** One after the other, and from the start again. */
export const steps = (precondition: BTPreconditionFun | null, ...list: TreeList): TreeList => [new BTSequence(precondition), list];
/** Side by side, until another branch takes over. */
export const together = (precondition: BTPreconditionFun | null, ...branches: TreeList[]): TreeList => [
  new BTParallelFlexible(precondition),
  branches.flatMap((branch) => [...branch]),
];

/** Into the corner, and there they stand as long as it runs. */
export function scared(npc: ExpressNpcBase): TreeList {
  const cry = () => {
    npc.hideAllExceptScare();
    npc.addScare();
  };
  const stand = () => {
    npc.setLeft(true);
    npc.playIdleAnim();
  };
  return together(
    when(() => npc.gameCtl.isCockroachRuning()),
    [new CustomBTAction(cry, () => true, npc.hideScare, npc)],
    steps(
      null,
      new ExpressActRandomAreaPos(npc.gameCtl.nodeRandomScareArea),
      new ExpressActMoveWithTarget(npc, PANIC),
      call(stand),
      new ExpressActPause(),
    ),
  );
}

/** `release` gives back what was kept for them. */
const goHome = (npc: ExpressNpcBase, precondition: BTPreconditionFun | null, release: () => void): TreeList =>
  steps(precondition, call(release), new ExpressActFindLeavePos(npc), new ExpressActMoveWithTarget(npc), new ExpressActNpcLeave(npc));
export const leaving = (npc: ExpressNpcBase, release: () => void): TreeList =>
  goHome(
    npc,
    when(() => npc.bLeaveing),
    release,
  );
export const leavingWithRubbish = (npc: ExpressNpcBase, release: () => void): TreeList =>
  together(
    when(() => npc.bLeaveing),
    goHome(npc, null, release),
    steps(
      null,
      new ExpressActWait(1),
      call(() => npc.tryThrowRubbish()),
      new ExpressActPause(),
    ),
  );

export const strolling = (npc: ExpressNpcBase, first: () => void = () => {}): TreeList =>
  steps(
    null,
    call(first),
    new ExpressActRandomAreaPos(npc.gameCtl.getRandomMoveArea(), () => npc.gameCtl.standing(npc)),
    new ExpressActMoveWithTarget(npc),
    call(() => {
      npc.playIdleAnim();
      npc.mutter();
    }),
    new ExpressActWait(0.5),
  );

/** Nobody has come. It costs no money, but they tell the neighbours. */
function loseHeart(npc: ExpressNpcBase): void {
  npc.hideCircle();
  npc.toLeave();
  game.mgrExpress.addCommentList(npc.npcId, false);
  npc.addAnger();
  npc.playBubbleCircleRunEnd();
}
export const waiting = (npc: ExpressNpcBase, atTheEnd = loseHeart): TreeList =>
  steps(
    null,
    call(() => npc.showCircle()),
    new ExpressActWaitCircle(npc.gameCtl.typeOf(npc).circleWaitTime),
    call(() => atTheEnd(npc)),
  );

export const queueing = (npc: ExpressNpcBase, queueId: number): TreeList =>
  steps(
    null,
    new ExpressBTNodeQueue(npc, queueId),
    [new ExpressActMoveWithTarget(npc)],
    new ExpressActMoveWithTarget(npc),
    call(() => {
      npc.showCircle();
      npc.setLeft(true);
    }),
    new ExpressActWaitCircle(npc.gameCtl.typeOf(npc).circleWaitTime),
    call(() => loseHeart(npc)),
  );
/** The queue was full. */
export const sauntering = (npc: ExpressNpcBase): TreeList => [
  new BTSequence(new BTPreconditionBool('saunter', true)),
  [
    new ExpressActRandomAreaPos(npc.gameCtl.getRandomMoveArea(), () => npc.gameCtl.standing(npc)),
    new ExpressActMoveWithTarget(npc),
    call(() => npc.playIdleAnim()),
    new ExpressActWait(0.5),
    call(() => npc.ai.database!.setData('saunter', false)),
  ],
];

/** Somebody of the staff is talking to them. */
export const attended = (npc: ExpressNpcBase): TreeList => [new BTSequence(new BTPreconditionBool('bStaffHandle', true)), [new ExpressActIdle(npc)]];

/** To the shelf, once: to take something there, or only to see that it is gone. */
export const toTheShelf = (npc: ExpressNpcTalks, take: () => void = () => {}): TreeList =>
  steps(
    when(() => !npc.bTaked),
    call(() => npc.setMoveTarget(npc.gameCtl.getGridTakePos(npc.goodsNeeds[0]!))),
    new ExpressActMoveWithTarget(npc),
    call(take),
    new ExpressActWait(0.5),
    call(() => {
      npc.bTaked = true;
    }),
  );
