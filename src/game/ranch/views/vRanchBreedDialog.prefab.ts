import { tabs } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import { area, bubble, color, column, deco, group, icon, image, mainButton, panel, picture, row, say, text, touchable } from '@/kit/words';

const removal = <const N extends string>(field: N, x: number, y: number) =>
  touchable(field, area({ width: 44, height: 44 }, [deco('minus', { x: 0, y: 0 })]), { x, y, hidden: true });
/** One of the two parents. */
const parent = <const N extends 1 | 2>(no: N, x: number, ground: string) =>
  touchable(
    `buttonBreedModule${no}`,
    area({ width: 200, height: 156 }, [
      picture(`game/ranch/${ground}`, { x: 0, y: 0 }),
      figure(`figureParent${no}`, 0.41, { x: 0, y: -42, right: no === 1 }),
      text(`labelParent${no}`, 'title', { color: color.white, x: 0, y: 63, width: 180, textAlign: 'center', overflow: 'shrink' }),
      group(`nodeNull${no}`, say('选一位', 'label', { color: color.ink2 }), { x: 0, y: -14 }),
      group(`nodeBlood${no}`, bubble('chip', [text(`labelBlood${no}`, 'note')], { padding: { left: 10, right: 10, top: 2, bottom: 4 } }), {
        x: 0,
        y: -62,
        hidden: true,
      }),
      group(`nodeCheck${no}`, icon('backhand-index-pointing-down', 30), { x: -82, y: 62, hidden: true }),
    ]),
    { x, y: 148 },
  );

const breeding = group(
  'nodeBreedPanel',
  area({ width: 598, height: 482 }, [
    parent(1, -176, 'father'),
    parent(2, 176, 'mother'),
    touchable(
      'buttonBreedModule3',
      area({ width: 96, height: 110 }, [
        icon('white-circle', 92, { x: 0, y: 10 }),
        group('nodeNull3', say('+', 'bigNumber', { color: color.edge }), { x: 0, y: 12 }),
        image('spriteProp', 54, { x: 0, y: 12 }),
        say('加道具', 'note', { x: 0, y: -44 }),
        group('nodeCheck3', icon('backhand-index-pointing-down', 30), { x: 0, y: 68, hidden: true }),
      ]),
      { x: 0, y: 138 },
    ),
    removal('buttonDelete1', -90, 212),
    removal('buttonDelete2', 262, 212),
    removal('buttonDelete3', 40, 182),
    picture('game/ranch/curtain', { x: 0, y: -60 }),
    image('spriteShadow', { width: 196, height: 170 }, { x: 0, y: -66 }),
    say('？', 'bigNumber', { x: 4, y: -60, color: color.paper }),
    figure('figureCat', 0.4, { x: -236, y: -160, right: true }),
    figure('figureHen', 0.44, { x: 236, y: -162 }),
    group(
      'nodeTip',
      bubble('cardDone', [row([icon('star', 24), text('labelTip', 'label', { color: color.leafDark })], { gap: 8 })], {
        padding: { left: 20, right: 20, top: 4, bottom: 6 },
      }),
      {
        x: 0,
        y: -208,
      },
    ),
  ]),
  { x: 0, y: 0 },
);
const births = group(
  'nodeBirthPanel',
  area({ width: 598, height: 482 }, [
    list('nodeBirthList', { width: 590, height: 440, cell: [188, 214], columns: 3, gap: 10, x: 0, y: 0 }),
    group('nodeBIrthNone', column([icon('baby-bottle', 90), say('奶瓶都洗好了，还没有人用。', 'label')], { gap: 14 }), { x: 0, y: 0, hidden: true }),
  ]),
  { x: 0, y: 0, hidden: true },
);

/** The breeding station, with the shadow of an animal that leaps behind a sheet. */
export default fullScreenDialog({ title: '育种站', ground: 'scene/fields', gap: 14, items: 'start' }, [
  area({ width: 90, height: 260 }, [
    tabs('tabsPage', {
      upright: true,
      tabs: [
        { says: '牛', icon: 'herd-cow-2-she', button: 'buttonBreedCattle' },
        { says: '羊', icon: 'herd-sheep-2-he', button: 'buttonBreedSheep' },
        { says: '待产', icon: 'baby-bottle', button: 'buttonBirth' },
      ],
      x: 0,
      y: 0,
    }),
    group(
      'nodeCount',
      bubble(
        'badge',
        [
          row(
            [
              text('labelCurCowAmount', 'note', { color: color.white }),
              say('/', 'note', { color: color.white }),
              text('labelMaxCowAmount', 'note', { color: color.white }),
            ],
            { gap: 1 },
          ),
        ],
        { padding: { left: 8, right: 8, top: 1, bottom: 3 } },
      ),
      {
        x: 32,
        y: -50,
      },
    ),
  ]),
  panel([area({ width: 598, height: 462 }, [breeding, births])], { width: 610, height: 486, padding: 6 }),
  area({ width: 256, height: 486 }, [
    panel(
      [
        text('labelTitle', 'title'),
        area({ width: 244, height: 252 }, [
          list('nodeBreedListBull', { width: 244, height: 252, cell: [116, 124], columns: 2, gap: 8, x: 0, y: 0 }),
          list('nodeBreedListCow', { width: 244, height: 252, cell: [116, 124], columns: 2, gap: 8, x: 0, y: 0 }),
          list('nodeBreedListProp', { width: 244, height: 252, cell: [240, 84], gap: 8, x: 0, y: 0 }),
          group('nodeNobody', text('labelNobody', 'note', { width: 210, textAlign: 'center' }), { x: 0, y: 10, hidden: true }),
        ]),
      ],
      { width: 256, height: 302, gap: 4, padding: 8, x: 0, y: 92 },
    ),
    picture('portrait/RanchOwner/smile', { width: 106, height: 122, x: -78, y: -184 }),
    // The speech bubble, between the list and 穆伯's hat.
    area({ width: 280, height: 72, x: 0, y: -97 }, [
      bubble('speech', [text('labelAdvice', 'note', { width: 246, color: color.ink })], {
        speaker: 'below',
        aside: -76,
        width: 266,
        padding: { left: 10, right: 10, top: 7, bottom: 10 },
        x: 0,
        y: 0,
      }),
    ]),
    mainButton('buttonEnsure', '培育', { width: 150, height: 62, x: 54, y: -200 }),
  ]),
]);
