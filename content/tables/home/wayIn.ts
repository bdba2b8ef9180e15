import { choreStories, tellChore } from '#content/goods/chores';
import { eveningDeed, eveningStories } from '#content/goods/evenings';
import { ACCORDION, BRACELET, CLOCK, COAT, GUITAR, JOYS, type Joy, NECKLACE, ROOM_EVENINGS, ROOM_THINGS, TELESCOPE } from '#content/goods/savedFor';
import { wayIn } from '#content/wayIn';
import { PASTIMES } from '@/game/home/pastimes';
import type { OptionRow } from '@/game/options/rows';

/** Days of the week for different pastimes, so that two afternoons at home aren't the same. */
const [FIRST, SECOND, THIRD] = ['WEEKDAY==1||WEEKDAY==4', 'WEEKDAY==2||WEEKDAY==5||WEEKDAY==0', 'WEEKDAY==3||WEEKDAY==6'];
const [SCHOOL_DAY, WEEKEND] = ['WEEKDAY>=1&&WEEKDAY<=5', 'WEEKDAY==0||WEEKDAY==6'];
/** Hour of sunset. The mother airs quilts only in the sun, and shells beans at all other times. */
const SUNSET = 16;
const SUN = `HOUR<${SUNSET}&&RAIN==0&&SNOW==0`;
const NO_SUN = `HOUR>=${SUNSET}||RAIN==1||SNOW==1`;

/** Returns an offer to spend half an hour with someone in the family, once a day. */
const halfHour = (id: number, name: string, when: string, chore: Parameters<typeof tellChore>[0], hours = { from: 10, to: 20 }): OptionRow => ({
  id,
  name,
  Condition: when,
  once: 'day',
  hours,
  feelNum: 6,
  needMins: 30,
  effects: [tellChore(chore)],
});

const [EVENING, NIGHT] = [17, 20.5];
/** Stars can be seen only in the dark, and under a clear sky. */
const STARS = `ITEM(${TELESCOPE})>0&&DARK==1&&RAIN==0&&SNOW==0`;
const CHILLY = `ITEM(${COAT})>0&&TEMP<=15`;
/** Returns an offer to spend half an hour of the evening with a thing that the player has saved up for, such as a telescope. */
const evening = (thing: Joy, id: number, name: string, when: string, chore: Parameters<typeof tellChore>[0]): OptionRow => ({
  ...halfHour(id, name, when, chore, { from: EVENING, to: NIGHT }),
  feelNum: JOYS[thing],
});
/** Returns an evening offer with a thing that the sister has bought for the room that she rents with 小满, her little brother. */
const forTheRoom = (name: string, thing: keyof typeof ROOM_THINGS): OptionRow =>
  evening(thing, ROOM_EVENINGS[thing], name, `ITEM(${ROOM_THINGS[thing]})>0&&ROOM==1`, thing);
/**
 * Offers with different things take turns by the day, because a talk has no room for all of them. An offer that 小满 was promised for tonight is always
 * there, and so is the guitar at the clock tower.
 */
const [ODD, EVEN] = ['DAY%2==1', 'DAY%2==0'];
const ALONE = 20;
const TOGETHER = 30;

const MILK_TEA = 104_001_601;

export default wayIn({
  offers: {
    mend: halfHour(513_108_010, '帮爸修修', FIRST, 'mend'),
    drinkTea: halfHour(513_108_020, '跟爸喝茶', SECOND, 'tea'),
    hearOfFields: halfHour(513_108_030, '听爸说地', THIRD, 'fields'),
    pickGreens: halfHour(513_108_040, '帮妈择菜', FIRST, 'greens'),
    airQuilts: halfHour(513_108_050, '跟妈晒被', `[${SECOND}]&&${SUN}`, 'quilts', { from: 10, to: SUNSET }),
    shellBeans: halfHour(513_108_090, '跟妈剥豆', `[${SECOND}]&&[${NO_SUN}]`, 'beans'),
    sewButton: halfHour(513_108_060, '让妈缝扣', THIRD, 'buttons'),
    doHomework: halfHour(513_108_070, '看她作业', SCHOOL_DAY, 'homework'),
    playHopscotch: halfHour(513_108_080, '跟她跳格', WEEKEND, 'hopscotch'),
    watchStars: evening('telescope', 513_108_110, '陪她看星星', STARS, 'stars'),
    playAccordion: evening('accordion', 513_108_120, '给妈拉段琴', `ITEM(${ACCORDION})>0`, 'accordion'),
    windClock: evening('clock', 513_108_130, '跟爸听钟', `ITEM(${CLOCK})>0`, 'clock'),
    playGuitar: evening('guitar', 513_108_140, '弹给她听', `ITEM(${GUITAR})>0`, 'guitar'),
    tryBracelet: evening('bracelet', 513_108_150, '给妈戴镯子', `ITEM(${BRACELET})>0`, 'bracelet'),
    tryNecklace: evening('necklace', 513_108_190, '给妈戴项链', `ITEM(${NECKLACE})>0`, 'necklace'),
    lendCoat: evening('coat', 513_108_160, '给爸披大衣', CHILLY, 'coat'),
    // Not offered while a task asks the player to show the stars to the whole street.
    streetStars: evening('telescope', 513_108_170, '架起观星镜', `${STARS}&&PLOTTASK(206004260)!=3`, 'streetStars'),
    streetGuitar: evening('guitar', 513_108_180, '弹三个和弦', `ITEM(${GUITAR})>0`, 'streetGuitar'),
    hisStars: evening('telescope', 513_108_210, '跟他看星星', STARS, 'hisStars'),
    hisAccordion: evening('accordion', 513_108_220, '拉琴给他听', `ITEM(${ACCORDION})>0`, 'hisAccordion'),
    hisGuitar: evening('guitar', 513_108_230, '弹三个和弦', `${ODD}&&ITEM(${GUITAR})>0`, 'hisGuitar'),
    hisClock: evening('clock', 513_108_240, '陪他听钟', `ITEM(${CLOCK})>0`, 'hisClock'),
    hisBracelet: evening('bracelet', 513_108_250, '让他扣镯子', `ITEM(${BRACELET})>0`, 'hisBracelet'),
    hisNecklace: evening('necklace', 513_108_270, '让他扣项链', `ITEM(${NECKLACE})>0`, 'hisNecklace'),
    hisRug: forTheRoom('光脚坐会儿', 'rug'),
    hisLamp: forTheRoom('灯下看书', 'lamp'),
    hisFishTank: forTheRoom('跟他看鱼', 'fishTank'),
    hisCoat: evening('coat', 513_108_260, '给他盖大衣', `${EVEN}&&${CHILLY}`, 'hisCoat'),
    giveMilkTea: {
      id: 513_108_410,
      name: '给她奶茶',
      Condition: `ITEM(${MILK_TEA})>0`,
      once: 'day',
      feelNum: 5,
      effects: [{ do: 'items', list: [[MILK_TEA, -1]] }, tellChore('milkTea')],
    },
    lookOut: eveningDeed(PASTIMES.window[0]!, '窗外', 'window', 3, ALONE),
    listen: eveningDeed(PASTIMES.wall[0]!, '隔壁', 'wall', 3, ALONE),
    readLetter: eveningDeed(PASTIMES.letter[0]!, '家信', 'letter', 4, ALONE, 'LIFE==1&&FAMILY==0&&DAY>=6'),
    sit: eveningDeed(PASTIMES.stool[0]!, '凳子', 'stool', 3, ALONE, 'ROOM==1'),
    sitWithAll: eveningDeed(PASTIMES.together[0]!, '坐会儿', 'four', 8, TOGETHER, 'SISTER==1'),
    sitWithParents: eveningDeed(PASTIMES.together[1]!, '坐会儿', 'three', 8, TOGETHER, 'SISTER==0'),
  },
  talk: [
    [1, '', [], ['mend', 'drinkTea', 'hearOfFields', 'windClock', 'lendCoat']],
    [2, '', [], ['pickGreens', 'airQuilts', 'shellBeans', 'sewButton', 'playAccordion', 'tryBracelet', 'tryNecklace']],
    [3, '', [], ['doHomework', 'playHopscotch', 'giveMilkTea', 'watchStars', 'playGuitar']],
    [117, '', [], ['streetStars', 'streetGuitar']],
    [5, '', [], ['hisRug', 'hisLamp', 'hisFishTank', 'hisStars', 'hisAccordion', 'hisGuitar', 'hisClock', 'hisBracelet', 'hisNecklace', 'hisCoat']],
  ],
  stories: [...choreStories, ...eveningStories],
});
