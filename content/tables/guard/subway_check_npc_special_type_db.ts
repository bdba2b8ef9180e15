/*
 * Describes six kinds of special passengers and the tip shown for each. The first three take their
 * story ids from `SUBWAY_STORY`, plus 10 or 20 for later ones; the other three have neither a
 * figure nor stories here.
 */
import { SUBWAY_STORY } from '#content/tables/guard/subway.story';
import { rows } from '@/cfg';

export default rows('subway_check_npc_special_type_db', 'common', [
  {
    id: 1,
    spineId: 'p20',
    tipDesc: '有考生插队，跑得比铃还快!',
    storyId: SUBWAY_STORY.examinee,
    storyId1: SUBWAY_STORY.examinee + 10,
  },
  {
    id: 2,
    spineId: 'NPCFishMan',
    tipDesc: '有人插队，鱼腥味先到了!',
    storyId: SUBWAY_STORY.fishmonger,
    storyId1: SUBWAY_STORY.fishmonger + 10,
    storyId2: SUBWAY_STORY.fishmonger + 20,
  },
  { id: 3, spineId: 'NPCBeggar', tipDesc: '老七进站了，他说他不坐车!', storyId: SUBWAY_STORY.beggar, storyId1: SUBWAY_STORY.beggar + 10 },
  { id: 4, tipDesc: '有人带着宠物，宠物带着他!' },
  { id: 5, tipDesc: '有人绕过了安检门!' },
  { id: 6, tipDesc: '有人踩着滑板来了!' },
]);
