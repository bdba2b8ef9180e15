/*
 * Builds the item rows for the two prizes of the contest and for the neighbours' gifts. The ids
 * come from GIFT, which the ranking rewards and the shop use as well, so they all mean the same
 * items.
 */
import { goods } from '#content/goods/goods';
import { GIFT } from '#content/goods/standing';
import { rows } from '@/cfg';

/**
 * The helmet and the cloak are worn, so each also has a row under the same id in role_headwear_db
 * or role_cloak_db.
 */
export default rows('item_template_db', 'common', [
  ...goods('keepsake', '影响之星', [
    [GIFT.cup, '影响之星奖杯', 'gold-teapot', 0, '壶盖焊在壶上的。能倒茶，别倒。'],
    [GIFT.paper, '提名的红纸', 'red-page-facing-up', 0, '雷叔写的。你的名字里有一笔，他写了两遍。'],
  ]),
  ...goods('keepsake', '街坊的心意', [
    [GIFT.sugar, '糖人版的你', 'gold-lollipop', 0, '唐老爹捏的。鼻子大一点，因为糖多了一点。'],
    [GIFT.chess, '葛老爷子的一颗棋', 'pale-chess-pawn', 0, '他说少一颗也能赢。第二天输了，没来要。'],
    [GIFT.plate, '刻你名字的门牌', 'gold-label', 0, '没有号码。邮递员说，不用号码。'],
    [GIFT.photo, '全镇的合影', 'photo-houses', 0, '一百多个人，只有你睁着眼。'],
  ]),
  ...goods('hat', '街坊的心意', [[GIFT.helmet, '签满名字的安全帽', 'blue-rescue-workers-helmet', 0, '全镇都签了。老七签了两次，第二次是替狗签的。']]),
  ...goods('clothes', '街坊的心意', [[GIFT.cloak, '风云披风', 'cloak-storm', 0, '十四户的窗帘缝的。风一来，像全镇在推你。']]),
]);
