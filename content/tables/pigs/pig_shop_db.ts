/*
 * Builds the rows of the pig shop: breeding animals sold one at a time and feed sold in lots of
 * 20. `pig` and `feed` fill the same row shape, so the shop can list both in one table, and `type`
 * (1 or 2) tells them apart. Ids 1 to 6 are pigs and 11 to 13 are feed.
 */
import { BRAN, BREED, CORN, pigKinds, pigOf, SILAGE } from '#content/goods/pigs';
import { rows } from '@/cfg';

/**
 * Level 1 leaves both condition texts empty, so the row has no farm requirement; `pig(5, …, 2)`
 * gets `PIGFARM>=2` and the label 猪场2级. `pigId` must be listed in `pigKinds`: the `!` only quiets
 * the type checker, and an unknown id throws while the table is being built.
 */
const pig = (id: number, pigId: number, price: number, des: readonly [string, string, string], level = 1) => ({
  id,
  type: 1 as const,
  items: [[pigId, 1] as [number, number]],
  price,
  condition: level > 1 ? `PIGFARM>=${level}` : '',
  conditionDesc: level > 1 ? `猪场${level}级` : '',
  des: des[0],
  des2: des[1],
  des3: des[2],
  icon: pigKinds.find((kind) => kind.id === pigId)!.headIcon,
});
/**
 * `icon` is the bare name, since the `icon/` prefix is added here, whereas `pig` takes `headIcon`
 * unchanged.
 */
const feed = (id: number, itemId: number, price: number, icon: string, des: readonly [string, string, string]) => ({
  id,
  type: 2 as const,
  items: [[itemId, 20] as [number, number]],
  price,
  condition: '',
  conditionDesc: '',
  des: des[0],
  des2: des[1],
  des3: des[2],
  icon: `icon/${icon}`,
});

export default rows('pig_shop_db', 'common', [
  pig(1, pigOf(BREED.white, 'boar'), 900, ['白公猪', '成年，会打招呼', '配种用']),
  pig(2, pigOf(BREED.white), 1000, ['白猪', '成年母猪', '一窝三到五头']),
  pig(3, pigOf(BREED.spotted), 1400, ['花猪', '成年母猪', '贵一成半']),
  pig(4, pigOf(BREED.spotted, 'boar'), 1200, ['花公猪', '成年，爱干净', '配种用']),
  pig(5, pigOf(BREED.black, 'boar'), 1900, ['黑公猪', '成年，话少', '配白猪出花猪'], 2),
  pig(6, pigOf(BREED.black), 2200, ['黑猪', '成年母猪', '贵四成'], 3),
  feed(11, CORN, 48, 'feed-corn', ['玉米', '二十斤一袋', '甜，顶饱']),
  feed(12, SILAGE, 24, 'silage', ['青储', '二十斤一捆', '酸，开胃']),
  feed(13, BRAN, 32, 'feed-bran', ['麦麸', '二十斤一包', '轻，垫底']),
]);
