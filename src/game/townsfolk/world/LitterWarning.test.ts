import { beforeEach, expect, it } from 'vitest';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { Actor } from '@/world/actors/Actor';
import type { SpecialTitle } from '@/world/actors/theWorld';
import { GARBAGE_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { LitterWarning } from './LitterWarning';

usePlatform(new NodePlatform());
class Walker extends Actor {
  title: SpecialTitle | null = null;
  override showSpecialInteractiveTitle(title: SpecialTitle): void {
    this.title = title;
  }
}
let patrol: { counted: string[]; on: boolean };
beforeEach(() => {
  patrol = { counted: [], on: true };
  game.mgrSecurityGuard = {
    isWorking: () => patrol.on,
    finishWarnTanfan: () => {},
    finishWarnGarbageRoleFirst: () => void patrol.counted.push('first'),
    finishWarnGarbageRoleSecond: () => void patrol.counted.push('second'),
  } as unknown as typeof game.mgrSecurityGuard;
});
/**
 * A ratio of 0 makes the person listen to the first warning and 1 makes them ignore it, so chance
 * plays no part. Litter 7 is theirs.
 */
const litterer = (secondRaito: number) => {
  const walker = new Walker('p1', 1, new Node());
  const warning = new LitterWarning(walker, secondRaito);
  warning.threwGarbages.add(7);
  const tap = () => {
    walker.title = null;
    const shown = warning.showTitle();
    // The cast is needed because TypeScript still takes the title for the null assigned above and
    // doesn't see that `showTitle` sets it.
    (walker.title as SpecialTitle | null)?.onClick();
    return shown;
  };
  return { warning, tap };
};
const bottle = { itemId: 101, amount: 1, y: 0, qualityGuaranteeHour: -1, disappearDayIndex: null, type: GARBAGE_TYPE.simple, bTemp: false };
const pickUp = (uuid: number, x = 0) => MsgHandler.sendMsg('MSG_TAKE_GARBAGE', { ...bottle, uuid, x });

it.each([
  { case: 'listens at once', secondRaito: 0, counted: ['first'] },
  { case: 'listens the second time', secondRaito: 1, counted: ['second'] },
])('counts a pedestrian who $case, only once', ({ secondRaito, counted }) => {
  const { warning, tap } = litterer(secondRaito);
  pickUp(7);
  for (let i = 0; i < 4; i++) {
    tap();
    // Just over the 3 seconds after which somebody who ignored a warning can be warned again. The
    // remaining rounds must add nothing.
    warning.update(3.1);
  }
  expect(patrol.counted).toEqual(counted);
});

it.each([
  { who: 'dropped something else', uuid: 8, x: 0, on: true },
  { who: 'is far away by now', uuid: 7, x: 2000, on: true },
  { who: 'meets no patrol', uuid: 7, x: 0, on: false },
])('leaves a pedestrian alone who $who', ({ uuid, x, on }) => {
  const { tap } = litterer(0);
  patrol.on = on;
  pickUp(uuid, x);
  // The patrol is on again before the tap, so the missing title is due to the pick-up and not to a
  // guard off duty at the tap.
  patrol.on = true;
  expect([tap(), patrol.counted]).toEqual([false, []]);
});

it('leads the patrol only to litter whose owner is still near', () => {
  const { warning } = litterer(0);
  const lies = { x: 0, y: 0 };
  game.mgrGarbage = { getGarbageInfo: () => lies } as unknown as typeof game.mgrGarbage;
  expect(warning.offence?.at).toBe(lies);
  // The limit itself counts as far: 2000 is no longer less than 2000.
  lies.x = 2000;
  expect(warning.offence).toBe(null);
});
