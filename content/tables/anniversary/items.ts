/*
 * Defines the festival's items in groups, one call of goods for each kind and label, and spreads
 * the results into one table. Ids from LIMITED, SPECIAL and GIFTS are shared with the chests and
 * balloons that hand the items out, so this table gives them their names, icons and descriptions
 * only.
 */
import { GIFTS, SPECIAL } from '#content/goods/anniversary/balloons';
import { LIMITED } from '#content/goods/anniversary/chests';
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * Shared by all entries below, so that each item carries the season flag.
 */
const festival = { flag: Item.ITEM_FLAG_SEASON };

/**
 * Tickets take two calls because 永兴节券 has a label of its own, which names 云中飞 too. The three hats
 * also need rows in role_headwear_db, and the 节日礼服 one in role_cloth_db, for their looks.
 */
export default rows('item_template_db', 'common', [
  ...goods('ticket', '永兴节', [
    [Item.ITEM_ID_ANNIVERSARY_WORK_TICKET, '打工券', 'ticket-flexed-biceps', 0, '出过力的凭证，汗渍不影响使用。', festival],
    [Item.ITEM_ID_ANNIVERSARY_2024_TICKET, '活动门票', 'ticket-party-popper', 0, '检票的也在笑。', festival],
  ]),
  ...goods('ticket', '永兴节、云中飞', [
    [Item.ITEM_ID_ANNIVERSARY_GOOD_TICKET, '永兴节券', 'admission-tickets', 0, '永兴节上换东西用。平常就是书签。', festival],
  ]),
  ...goods('toy', '永兴节', [
    [Item.ITEM_ID_SLINGSHOT, '弹弓', 'boomerang', 0, '瞄准气球，别瞄准邱师傅。', festival],
    [Item.ITEM_ID_SLINGSHOT_BULLET, '弹珠', 'crystal-ball', 0, '里面有一片彩色的云。', festival],
  ]),
  ...goods('hat', '永兴节', [
    [LIMITED.hat, '第一排的帽子', 'red-top-hat', 0, '戴上它，后面的人就看不见了。', festival],
    [SPECIAL.crown, '弹弓大王的王冠', 'red-crown', 0, '纸做的。邱师傅说，摘了再进店。', festival],
    [SPECIAL.balloonHat, '气球留下的帽子', 'violet-top-hat', 0, '它飞走前，把帽子扔给了你。', festival],
  ]),
  ...goods('present', '永兴节', [
    [GIFTS.blue, '蓝气球的礼物', 'blue-wrapped-gift', 0, '绳子还在抖。', festival],
    [GIFTS.yellow, '黄气球的礼物', 'gold-wrapped-gift', 0, '包得很仔细，像怕弄皱什么。', festival],
    [GIFTS.pink, '粉气球的礼物', 'box-balloon', 0, '轻得像没有，其实全是票。', festival],
  ]),
  ...goods('keepsake', '永兴节', [
    [LIMITED.town, '纸板永兴', 'card-houses', 0, '孩子们剪的。你家那栋，窗户开着。', festival],
    [LIMITED.stool, '四十个人的凳子', 'card-chair', 0, '二十张凳子坐了四十个人，这是其中半张。', festival],
    [LIMITED.umbrella, '神秘人的伞', 'violet-closed-umbrella', 0, '他说明天带伞。没说哪天是明天。', festival],
  ]),
  ...goods('clothes', '永兴节', [
    [Item.ITEM_ID_ANNIVERSARY_2024_CLOTHES, '节日礼服', 'kimono', 0, '碎片拼的，走起路来各走各的。', festival],
    [Item.ITEM_ID_ANNIVERSARY_2024_CLOTHES_FRAGMENT, '礼服碎片', 'piece-dress', 0, '看得出是一截袖子。', festival],
  ]),
]);
