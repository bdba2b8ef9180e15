/*
 * Defines one timed event that announces the posted results, from 8 until before 19 o'clock. Only
 * the second option has an effect, which takes the player to the place.
 */
import { rows } from '@/cfg';
import { SHOW, TRIGGER } from '@/game/surprises/rows';

export default rows('special_event_db', 'common', [
  {
    id: 716_125_001,
    triggerType: TRIGGER.time,
    condition: 'STARRESULT==1&&STARDAYS>=1&&HOUR>=8&&HOUR<19&&FREE==1',
    weight: 50,
    showType: SHOW.prompt,
    desc: '有人边跑边喊：便民中心放榜了！快去看看自己在第几行。',
    option1: '等会儿去',
    option1desc: '红纸等你，浆糊刷得很厚。',
    option2: '这就去',
    option2desc: '你跑了两步，想起来要走得像不在乎。',
    effect2: 'goto:BuildingConvenienceCenter',
  },
]);
