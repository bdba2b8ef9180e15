/*
 * Makes an item of each raw stone and each jade picture, so that both can lie in the bag. The
 * lists are joined by position: the stone at `i` takes its words from `stoneKinds[i]`.
 */
import { goods } from '#content/goods/goods';
import { breeds, colours, jadePictures, rawStones, stoneKinds } from '#content/goods/stones';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * One line for each breed, in the order of `breeds`, read with `typeId - 1`.
 */
const likes = [
  '像一碗熬过头的豆子。',
  '糯糯的，捏不动。',
  '像刚出锅的年糕。',
  '对着灯看，冬天在里面。',
  '冰都想来跟它学学。',
  '隔着它能看报纸。',
  '传说里才有。传说没说多少钱。',
];

export default rows('item_template_db', 'common', [
  ...goods(
    'keepsake',
    '玉石坊',
    rawStones.map(({ itemId, name, icon }, i) => [itemId, name, '', 0, stoneKinds[i]!.kind[6], { flag: Item.ITEM_FLAG_RAW_STONE, icon }]),
  ),
  ...goods(
    'keepsake',
    '切石头',
    jadePictures.map(({ itemId, typeId, colorTex }, i) => {
      // The breed comes from `typeId`, which counts from 1, but the colour from the position
      // alone, so `jadePictures` has to run through all colours in order, breed after breed.
      const name = `${breeds[typeId - 1]![0]}${colours[i % colours.length]![1]}`;
      return [itemId, name, '', 0, likes[typeId - 1]!, { flag: Item.ITEM_FLAG_JADEITE, icon: colorTex }];
    }),
  ),
]);
