import { choreStories, tellChore } from '#content/goods/chores';
import { wayIn } from '#content/wayIn';
import type { OptionRow } from '@/game/options/rows';

/** Each does something else on the next days, so that an afternoon at home is not the one before. */
const [FIRST, SECOND, THIRD] = ['WEEKDAY==1||WEEKDAY==4', 'WEEKDAY==2||WEEKDAY==5||WEEKDAY==0', 'WEEKDAY==3||WEEKDAY==6'];
const [SCHOOL_DAY, WEEKEND] = ['WEEKDAY>=1&&WEEKDAY<=5', 'WEEKDAY==0||WEEKDAY==6'];
/** Quilts hang in the sun; at all other hours there are beans. */
const SUNSET = 16;
const SUN = `HOUR<${SUNSET}&&RAIN==0&&SNOW==0`;
const NO_SUN = `HOUR>=${SUNSET}||RAIN==1||SNOW==1`;

/** Half an hour for somebody of the family, once a day. */
const halfHour = (id: number, name: string, when: string, chore: Parameters<typeof tellChore>[0], to = 20): OptionRow => ({
  id,
  name,
  Condition: when,
  once: 'day',
  hours: { from: 10, to },
  feelNum: 6,
  needMins: 30,
  effects: [tellChore(chore)],
});

export default wayIn({
  offers: {
    mend: halfHour(513_108_010, '帮爸修修', FIRST, 'mend'),
    drinkTea: halfHour(513_108_020, '跟爸喝茶', SECOND, 'tea'),
    hearOfFields: halfHour(513_108_030, '听爸说地', THIRD, 'fields'),
    pickGreens: halfHour(513_108_040, '帮妈择菜', FIRST, 'greens'),
    airQuilts: halfHour(513_108_050, '跟妈晒被', `[${SECOND}]&&${SUN}`, 'quilts', SUNSET),
    shellBeans: halfHour(513_108_090, '跟妈剥豆', `[${SECOND}]&&[${NO_SUN}]`, 'beans'),
    sewButton: halfHour(513_108_060, '让妈缝扣', THIRD, 'buttons'),
    doHomework: halfHour(513_108_070, '看她作业', SCHOOL_DAY, 'homework'),
    playHopscotch: halfHour(513_108_080, '跟她跳格', WEEKEND, 'hopscotch'),
  },
  talk: [
    [1, '', [], ['mend', 'drinkTea', 'hearOfFields']],
    [2, '', [], ['pickGreens', 'airQuilts', 'shellBeans', 'sewButton']],
    [3, '', [], ['doHomework', 'playHopscotch']],
  ],
  stories: choreStories,
});
