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

// Branches that the behaviour trees of several people share. A branch is a node, followed by the list of its steps.

/** Factor on the walking speed when people run from a cockroach. */
const PANIC_SPEED_FACTOR = 6;
/** Gives a person a behaviour tree. Of its branches, only the first one that can run is carried out. */
export function plant(npc: ExpressNpcBase, branches: TreeList): void {
  npc.ai.root = new BTPrioritySelector();
  npc.ai.root.setTree(branches);
}
export const call = (what: () => void): CallbackAction => new CallbackAction(what);
export const when = (is: () => boolean): BTPreconditionFun => new BTPreconditionFun(is);
/** Runs steps one after the other, again and again. */
export const steps = (precondition: BTPreconditionFun | null, ...list: TreeList): TreeList => [new BTSequence(precondition), list];
/** Runs branches at the same time, until another branch of the tree takes over. */
export const together = (precondition: BTPreconditionFun | null, ...branches: TreeList[]): TreeList => [
  new BTParallelFlexible(precondition),
  branches.flatMap((branch) => [...branch]),
];

/** Runs into the corner, and stays there as long as the cockroach runs about. */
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
      new ExpressActMoveWithTarget(npc, PANIC_SPEED_FACTOR),
      call(stand),
      new ExpressActPause(),
    ),
  );
}

/** `release`: gives back what was kept for the person. */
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

/** Lets a customer leave who has waited in vain. That costs no money, but brings a bad review. */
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
/** Strolls about for a moment, because the queue was full. */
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

/** Stands still while an employee talks to the customer. */
export const attended = (npc: ExpressNpcBase): TreeList => [new BTSequence(new BTPreconditionBool('bStaffHandle', true)), [new ExpressActIdle(npc)]];

/** Walks to the shelf, once, and calls `take` there. */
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
