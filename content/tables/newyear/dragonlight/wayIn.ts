/*
 * Gives the dragon lantern its descriptions and the option that opens its dialog, under the
 * condition `YEARSTREET==1`. A separate moment, tied to `DRAGONLIGHT==1`, tells the player about a
 * gift that lies in the street.
 */
import { house } from '#content/goods/answering';
import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

const DRAGON = 241;

export default wayIn({
  answers: [house(DRAGON, 'BuildingDragonLightReal')],
  offers: { dragonLight: { id: 529_002_010, name: '看看它的肚子', Condition: 'YEARSTREET==1', effects: [opens('v2024YearDragonLightDialog')] } },
  talk: [
    [
      DRAGON,
      '',
      [
        '龙灯趴在架子上，张着嘴。它不吃米，不吃肉，专吃没人看着的时间。',
        '架子上挂着块牌子：请勿投喂汤圆。牌子被咬掉了一个角。',
        '你绕着它走了一圈。它的眼睛也绕着你走了一圈。',
      ],
      ['dragonLight'],
    ],
  ],
  moments: [[DRAGON, 'DRAGONLIGHT==1', '它朝街上打了个喷嚏，飞出去一个盒子，落在春联摊前头。捡到就是你的，它不认账。']],
});
