/*
 * Gives townspeople a line for weeks in which a certain radio effect is on. A moment holds a
 * speaker's number, a condition and the words. One speaker may have several, as 59 and 176 do, as
 * long as the conditions name different effects.
 */
import { wayIn } from '#content/wayIn';
import { RADIO_STATION_EFFECT_TYPE as E } from '@/game/radio/effects';

/**
 * Puts the effect's number into the condition text, so an effect 5 would give `RADIO(5)==1`.
 */
const week = (effect: number): string => `RADIO(${effect})==1`;

// People whom the week's news concerns speak about it.
export default wayIn({
  moments: [
    [73, week(E.MUSSEL_PRICE), '你听说了？这周的蚌，我都不好意思敲它们。'],
    [59, week(E.CROP_GROW_SPEED), '嘘。……听见没有？它们在长。'],
    [59, week(E.CROP_HARVEST_AMOUNT), '数过了，每窝多一个。我又数了一遍，又多一个。不对，那是同一个。'],
    [176, week(E.BLESSING_CATTLE), '彩虹停在牛棚顶上，不走。我给它也留了草。'],
    [176, week(E.CRAZY_ANIMAL), '北边草坡上那几头，是我的。慢慢走过去，它跑一回就累了。'],
    [31, week(E.FISHING_AMOUNT), '鱼都成双。我一个人坐这儿，有点不好意思。'],
    [71, week(E.CHESS_EARNINGS), '这周彩头厚。心，要薄。'],
    [16, week(E.DELIVERY_WORK_EARNINGS), '这风！骑手一趟多拿钱，包子一笼多两层盖。'],
    [28, week(E.GARBAGE_COLLECTION_PRICE), '涨了涨了！先称，称完再高兴。'],
    [33, week(E.MONNEY_RAIN), '别抬头，低头。钱都在地上。'],
    [72, week(E.SECONDHAND_PRICE), '昨天三块收的收音机，今天它自己开口要八块。'],
    [44, week(E.GARBAGE_COLLECTION_SPEED), '新动作学会没有？弯腰，再快一点。'],
  ],
});
