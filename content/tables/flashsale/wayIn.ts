import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';
import { ItemConst } from '@/zvframework/ItemConst';

/** Holds from the stage of the flood story at which the river has changed its colour. */
const HOARDING = 'FLOODSTAGE>=2';

export default wayIn({
  offers: {
    flashSale: { id: 516_112_010, name: '大抢购', Condition: HOARDING, effects: [opens('vBigFlashSalePreDialog')] },
    saleTicket: {
      id: 516_112_020,
      name: '买张抢购门票',
      Condition: HOARDING,
      needCoin: 40,
      effects: [{ do: 'items', list: [[ItemConst.ITEM_ID_FLASH_SALE_TICKET, 1]] }],
    },
  },
  talk: [[111, '', [], ['flashSale', 'saleTicket']]],
  moments: [
    [111, 'FLOODSTAGE==2&&CALM==0', '/tired 有票的人不挤。今天来的都有票。'],
    [111, 'FLOODSTAGE==2&&CALM==0', '/talk 卫生纸又没了。他们是打算吃吗？'],
    [111, 'FLOODSTAGE==2&&CALM==0', '/shy 昨晚盘货，多出来一只猫。标了价，没人抢。'],
  ],
});
