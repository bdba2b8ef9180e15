import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { numberIn, Promised } from '../../../test/Promised';

const GAIN = /心态(\S+)，健康(\S+)/;

it('after a massage the player feels no worse and no better than the card of those hands says', async () => {
  const play = await newGame({ slot: 2, day: 30, hour: 10 });
  const promised = new Promised(play);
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
    const panel = { curSelectOilId: 0, useEffect: () => true, getEffectConsume: () => 0, getConditionValue: () => 0 };
    await play.open('vMassageSettlementDialog', { serviceType: 1, event, panel, usedTime: play.table('massage_skill_db')[skill!]!.consumeTime });
    const [, felt, , cured] = promised.done();
    const isWithin = (change: number, [least, most = least]: number[] = []) => least! <= change && change <= most!;
    if (!isWithin(felt!, feel) || !isWithin(cured!, health)) outside.push(`${card}: ${felt}, ${cured}`);
    play.closeAll();
  }
  expect(outside).toEqual([]);
});
