/*
 * Adds the ring, the wedding clothes and the wedding keepsakes to the item table, in groups that
 * share a kind and a source text.
 */
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * Other files name these ids as numbers: `love_marry_list_db.ts` tests for owned dresses and
 * certificates, and `checks.ts` lists what code gives. Clothes follow the same order of heroines
 * as the keepsakes, with a gap of 4 between the two dresses of each: 10000233 and 10000237.
 */
export default rows('item_template_db', 'common', [
  ...goods('present', '金豆子首饰', [[Item.ITEM_ID_RING, '戒指', 'ring', 1888, '尺寸是偷偷量的，手心是汗湿的。']]),
  ...goods('clothes', '婚姻登记处', [
    [10000233, '婷儿的嫁衣', 'gold-sari', 0, '袖口缝了十四颗花籽，一户一颗。'],
    [10000234, '雨烟的嫁衣', 'blue-sari', 0, '裙摆上绣了一把小伞。'],
    [10000235, '七月的嫁衣', 'sari', 0, '红得像她那条围巾。'],
    [10000237, '婷儿的婚纱', 'gold-dress', 0, '头纱上落了只蜜蜂，大家等它飞走。'],
    [10000238, '雨烟的婚纱', 'blue-dress', 0, '这一次，她没有先跑。'],
    [10000239, '七月的婚纱', 'dress', 0, '她鉴定过了：真的。'],
  ]),
  // Each keepsake comes three times, for 婷儿, 雨烟 and 七月 in this order.
  ...goods('keepsake', '婚姻登记处', [
    [10002721, '和婷儿的合影', 'photo-hibiscus', 0, '背景是十四盆花，都来了。'],
    [10002722, '和雨烟的合影', 'photo-umbrella', 0, '两个人，一把伞，没有下雨。'],
    [10002723, '和七月的合影', 'photo-amphora', 0, '她说这张没有裂纹，值钱。'],
    [10002724, '和婷儿的结婚证', 'gold-heart-decoration', 0, '夹了一片花瓣，别弄丢。'],
    [10002725, '和雨烟的结婚证', 'blue-heart-decoration', 0, '她第二遍才念对自己的名字。'],
    [10002726, '和七月的结婚证', 'heart-decoration', 0, '她让你写了张收条。'],
    [10002727, '婚规礼盒', 'box-ring', 0, '第一条：谁先醒，谁买早饭。'],
    [10002728, '婷儿的捧花', 'gold-bouquet', 0, '没有抛出去，种下了。'],
    [10002729, '雨烟的油纸伞', 'umbrella', 0, '这把不借人。'],
    [10002730, '七月的老瓷杯', 'blue-teacup-without-handle', 0, '补过一道金边，比新的好看。'],
  ]),
]);
