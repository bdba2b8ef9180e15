import type { SecurityPostNpc } from '@/game/guard/post/SecurityPostNpc';
import type { Play } from '@/headless';

/** Share of false cards that the guard recognises. */
const SHARE_RECOGNISED = 0.8;
const REACH = 90;

/** Plays a shift at the gate, and returns its pay in 元. The guard walks from one visitor to the next. */
export async function guardGate(play: Play): Promise<number> {
  const before = play.gold;
  play.game.mgrSecurityGuard.openPost();
  await play.appears('vSecurityPostTaskReceiveDialog/buttonSure');
  await play.settle();
  await play.tap('vSecurityPostTaskReceiveDialog/buttonSure');
  const gate = play.view('vSecurityPostDialog');
  const people = (): SecurityPostNpc[] =>
    ['activedNpcOut', 'activedNpcInside'].flatMap((side) => [...(Reflect.get(gate, side) as Map<string, SecurityPostNpc>).values()]);
  const asked = new Set<SecurityPostNpc>();
  let times = 0;
  while (!play.shows('vPromptDialog')) {
    if (play.shows('vSecurityPostNoticeDialog/buttonSure')) {
      await play.settle();
      await play.tap('vSecurityPostNoticeDialog/buttonSure');
    }
    const me = gate.getRole();
    const far = (one: SecurityPostNpc) => Math.hypot(one.x - me.x, one.y - me.y);
    // Visitors outside the fence can't be asked, and passers-by needn't be.
    const next = people()
      .filter((one) => !asked.has(one) && one.specialType !== 0 && Math.abs(one.x) < 480)
      .sort((a, b) => far(a) - far(b))[0];
    if (next && far(next) < REACH) {
      asked.add(next);
      if (next.specialType === 8) Reflect.get(next, 'warn').call(next);
      else if (next.bBadGuy ? times++ % 5 < 5 * SHARE_RECOGNISED : false) Reflect.get(next, 'arrest').call(next);
      // Checking a card takes no time of the shift.
    } else if (next) {
      const length = far(next);
      const step = { x: ((next.x - me.x) / length) * 25, y: ((next.y - me.y) / length) * 25 };
      // The way that the guard walks in a quarter of a second.
      me.setPosition(me.x + step.x, Math.min(140, me.y + step.y));
    }
    await play.live({ seconds: 0.25 });
  }
  const earned = play.gold - before;
  await play.settle();
  await play.tap('vPromptDialog/确定');
  await play.appears('vSecurityPostOverDialog/buttonOk');
  await play.settle();
  await play.tap('vSecurityPostOverDialog/buttonOk');
  await play.closeAll();
  return earned;
}
