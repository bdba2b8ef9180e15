import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, column, group, inset, mainButton, plainButton, row, say, space, text } from '@/kit/words';

const title = <const N extends string>(field: N, words: string) =>
  group(field, say(words, 'label', { width: 560, color: color.ink2 }), { hidden: true });

/** Lists car parts, and lets the player choose some. */
export default windowDialog({ title: '选配件', width: 660, gap: 8, keeper: { who: 'NPCRepair', says: '（咚咚）自己挑，别问我。' } }, [
  title('nodeTitleInstall', '每次安装咱们保证安上！安哪儿咱就不知道了......'),
  title('nodeTitleCompound', '挑两件，进炉子。出来是什么，炉子说了算。'),
  title('nodeTitleSelectFive', '挑五件同品级的，换一件指定的。'),
  row(
    [
      area({ width: 336, height: 326 }, [
        list('nodeList', { width: 330, height: 326, cell: [76, 76], columns: 4, gap: 6, x: 0, y: 0 }),
        group('nodeNoPart', say('箱子空的。拆车、合成都有。', 'label', { color: color.ink2 }), { x: 0, y: 0, hidden: true }),
      ]),
      inset(
        [
          group(
            'nodeInfo',
            column(
              [
                text('labelPartName', 'name', { size: 21 }),
                row([say('品 质：', 'note'), text('labelQuality', 'title')], { gap: 0 }),
                text('labelEff', 'label', { width: 226 }),
                group('nodeNotEff', say('装在这辆车上只能看看', 'note', { color: color.tomatoDark }), { hidden: true }),
              ],
              { gap: 6, items: 'start' },
            ),
            { hidden: true },
          ),
          group('nodeHint', say('点一件，看看它会什么。', 'label', { width: 226, color: color.ink2 })),
          space(),
          group(
            'nodeAmount',
            column(
              [
                row(
                  [say('选 择 数 量：', 'note'), text('labelSelectedAmount', 'number'), say('/', 'number'), text('labelCanSelectAmount', 'number')],
                  {
                    gap: 2,
                  },
                ),
                row(
                  [
                    plainButton('buttonLeft', '−', { width: 60, height: 44 }),
                    text('labelSelectNum', 'number', { width: 40, textAlign: 'center' }),
                    plainButton('buttonRight', '+', { width: 60, height: 44 }),
                  ],
                  { gap: 8 },
                ),
              ],
              { gap: 6, items: 'start' },
            ),
          ),
          mainButton('buttonUse', '选 择', { width: 228, height: 50 }),
        ],
        { width: 260, height: 326, items: 'start', padding: 14 },
      ),
    ],
    { gap: 14 },
  ),
]);
