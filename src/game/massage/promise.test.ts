/*
 * Checks that the texts shown before paying agree with what a treatment does to the body. The
 * first test settles every massage ending and measures the change of mood and health against the
 * spans on the masseur's card. The second only reads the texts, once with a body at its best and
 * once with room to gain.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { numberIn, Promised } from '../../../test/Promised';

const GAIN = /心态(\S+)，健康(\S+)/;

it("a massage changes mood and health as much as the masseur's card says", async () => {
  const play = await newGame({ slot: 2, day: 30, hour: 10 });
  const promised = new Promised(play);
  // Collects the misses instead of stopping at the first, so a failure lists every card that is
  // off.
  const outside: string[] = [];
  for (const event of Object.values(play.table('massage_end_event_db')).filter(({ serviceType }) => serviceType === 1)) {
    const [skill] = play.table('massage_therapist_db')[event.therapistId]!.skillIds;
    promised.begin();
    await play.open('vMassageTherapistSelectDialog');
    const card = play.view('vMassageTherapistSelectDialog')[`labelGain${event.therapistId as 1 | 2 | 3}`].string;
    const [feel, health] = GAIN.exec(card)!
      .slice(1)
      .map((span) => span.split('到').map(numberIn));
    play.closeAll();
    // Takes the place of the bed dialog, with no oil chosen and all condition values at 0.
    const panel = { curSelectOilId: 0, useEffect: () => true, getEffectConsume: () => 0, getConditionValue: () => 0 };
    await play.open('vMassageSettlementDialog', { serviceType: 1, event, panel, usedTime: play.table('massage_skill_db')[skill!]!.consumeTime });
    const [, felt, , cured] = promised.done();
    // A card may promise one number instead of a span. `most` then equals `least`, and the change
    // must match it exactly.
    const isWithin = (change: number, [least, most = least]: number[] = []) => least! <= change && change <= most!;
    if (!isWithin(felt!, feel) || !isWithin(cured!, health)) outside.push(`${card}: ${felt}, ${cured}`);
    play.closeAll();
  }
  expect(outside).toEqual([]);
});

it('a player in perfect shape is told before paying that a treat would bring nothing', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 10, gold: 100 });
  const bowl = Object.values(play.table('fix_NPC_option_db')).find(({ name }) => name === '吃顿热的')!;
  const told = async () => {
    await play.open('vMassageTherapistSelectDialog');
    const card = play.view('vMassageTherapistSelectDialog').labelGain1.string;
    play.closeAll();
    return [card, play.game.GameProxy.tellOption(bowl).includes('满了')];
  };
  Object.assign(play.body, { feel: 100, full: 100, healthy: 100 });
  const full = await told();
  // Room for 5 health but none for mood: the card must name health alone, and the hungry player's
  // meal is worth its money again.
  Object.assign(play.body, { feel: 100, full: 50, healthy: 95 });
  expect([full, await told()]).toEqual([
    ['你今天精神着呢，不用按', true],
    ['健康+1到+5', false],
  ]);
});
