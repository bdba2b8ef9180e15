/*
 * Builds the two illustrated pages of rules, one on taking goods and one on skills. Their number
 * has to match `pages` in `vBigFlashSaleExplainDialog`.
 */
import { PAGE, page, shown } from '@/world/work/explained';
import { workPages } from '@/world/work/workPages';

export default workPages(
  { title: '怎么抢', keeper: { who: 'Supermarket', says: '先说好，不许踩货架！' } },
  PAGE,
  [
    page(
      [shown('flashsale/grab', 0, 0, 230, 196)],
      '站上垫子，点货架',
      '脚下的垫子亮了，就能伸手。一格拿一件，缓一口气再拿。',
      '货架空了阮姐会补，一趟补两架。',
    ),
    page(
      [shown('flashsale/roll', 0, 0, 230, 196)],
      '脸皮是最好的手推车',
      '打滚：大家都来看你。敲锣：身边站不住人。拉线：这架只归自己人。',
      '帮手每人也会一招，点他的头像。',
    ),
  ],
  '开抢',
);
