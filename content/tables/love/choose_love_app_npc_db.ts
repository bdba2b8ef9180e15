/*
 * Makes the cards of the love app: one for the player, under id 0, and one for each of three
 * heroines.
 */
import { rows } from '@/cfg';
import type { ChooseLoveAppNpcRow } from '@/game/love/rows';

/**
 * The card picture follows from the id and the face from `who`, so id 4 needs a drawing at
 * `game/love/card4`. Keep the heroines' ids 4, 11 and 18: `love_marry_list_db.ts` uses the same
 * numbers.
 */
const card = (id: number, who: string, more: Pick<ChooseLoveAppNpcRow, 'name' | 'tagIcon' | 'tag' | 'introduce' | 'loveDeclaration'>) => ({
  id,
  cardIcon: `game/love/card${id}`,
  headIcon: `portrait/${who}/face`,
  ...more,
});

export default rows('choose_love_app_npc_db', 'common', [
  card(0, 'role', {
    name: '我',
    tagIcon: '',
    tag: '',
    introduce: '',
    loveDeclaration: '我话不多。以后每天说一句，说一辈子。',
  }),
  card(4, 'NPCqiaoqiyue', {
    name: '乔七月',
    tagIcon: 'icon/magnifying-glass-tilted-left',
    tag: '鉴宝阁',
    introduce: '我看东西很少走眼。看人嘛……手摊开，先让我看看你的茧。',
    loveDeclaration: '真的，有裂口，终身保修。不退，不换。',
  }),
  card(11, 'NPCTingEr', {
    name: '婷儿',
    tagIcon: 'icon/sunflower',
    tag: '松松按摩',
    introduce: '你哪儿疼，我一按就知道。你喜欢什么花，也是。',
    loveDeclaration: '一个人，一块地，一辈子。每日三次。',
  }),
  card(18, 'NPCGuDaVuz', {
    name: '顾雨烟',
    tagIcon: 'icon/umbrella',
    tag: '夜校同桌',
    introduce: '借出四十一把伞，回来十九把。剩下的都在路上。',
    loveDeclaration: '一把大伞，两个人。借期：一辈子。',
  }),
]);
