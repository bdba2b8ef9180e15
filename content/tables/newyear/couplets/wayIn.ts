/*
 * Gives the couplet stall its descriptions and one option, which opens the dialog for spending red
 * packets. Like the wishing pool's, the option depends on `YEARSTREET==1`.
 */
import { house } from '#content/goods/answering';
import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

const STALL = 243;

export default wayIn({
  answers: [house(STALL, 'BuildingYearCouplet')],
  offers: { redBagShop: { id: 529_002_030, name: '用红包换点什么', Condition: 'YEARSTREET==1', effects: [opens('vNewYear2023Dialog')] } },
  talk: [
    [
      STALL,
      '',
      [
        '春联摊。墨还没干，风一吹，“福”字多了一点。',
        '柜台上写着：本摊不收钱，只收红包。红包空的也行，红就行。',
        '上联贴好了，下联还在想。已经想了两年。',
      ],
      ['redBagShop'],
    ],
  ],
});
