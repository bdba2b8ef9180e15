/*
 * Adds to the shared building stage what the land needs: a button for clearing the wood, one that
 * ends it, the shovel count, a bar with the price of the next block, and a list of houses in the
 * drawer. The end button, the bar and the house list start hidden, and vManorScene switches them
 * as the mode or the page changes. The house list takes its cell size from PAGE_CELL, so it
 * follows the stage when that size changes.
 */
import { list } from '@/kit/list';
import { blueButton, group, icon, image, mainButton, panel, pill, price, row, say, text } from '@/kit/words';
import { buildStage, PAGE_CELL } from '@/world/building/buildStage';

export default buildStage(
  {
    keeper: { who: 'NPCMother', says: '门朝南，饭桌朝我。别的都听你的。' },
    worth: { icon: 'house-with-garden', says: '庄园室内外整体舒适度：可提高舒适度评价和家园币产出速率' },
    pages: [
      { says: '建筑', button: 'buttonPageBuild' },
      { says: '装饰', button: 'buttonPageDecorate' },
      { says: '房屋', button: 'buttonPageHouse' },
    ],
    none: '这一格还空着。小屋门口的核心工坊，能做不少东西。',
  },
  [
    blueButton('buttonChange', '开地', { icon: 'shovel', width: 118, x: -228, y: 254, anchor: 'LLT' }),
    mainButton('buttonExitChange', '完成', { width: 120, height: 50, x: -440, y: 254, anchor: 'LLT', hidden: true }),
    pill('labelShovel', 'shovel', { width: 104, x: 280, y: 256, anchor: 'LRT' }),
    group(
      'nodeFoundationType',
      panel(
        [
          row(
            [
              image('spriteSister', { width: 76, height: 76 }),
              say('点一块林子，请它挪一挪。', 'title'),
              text('labelNextBlock', 'label'),
              row([price('labelNextMoney'), row([icon('shovel', 22), text('labelNextShovel', 'number')], { gap: 4 })], { gap: 12 }),
            ],
            { gap: 14 },
          ),
        ],
        { padding: { left: 18, right: 24, top: 8, bottom: 8 } },
      ),
      { x: 0, y: -226, anchor: 'LB', hidden: true },
    ),
  ],
  [
    list('nodeListPageHouse', {
      width: 868,
      height: 130,
      cell: [PAGE_CELL.width, PAGE_CELL.height],
      rows: 1,
      gap: 16,
      padding: 5,
      x: 52,
      y: 0,
      hidden: true,
    }),
  ],
);
