/*
 * Makes item rows of papers, keys, cards, a few keepsakes and the presents. Nothing here has a
 * price, and the text in `access` says who or what the item comes from. The presents are only the
 * wrapping: what 999 and 6100 contain stands in `gift_package_db` under the same ids, so an id
 * changed here must change there too. The five-day bill is also listed in
 * `item_constantly_commit_db`, because tasks ask for it.
 */
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * Most entries end with the description. The door card of 七月 adds a column, `descSinceFlood`, with
 * a second text. The length check on items reads only `desc`, so nothing there measures this
 * second text.
 */
export default rows('item_template_db', 'common', [
  ...goods('paper', '永兴', [
    [2001, '暂住证', 'identification-card', 0, '照片里的你，还没学会笑。'],
    [5007, '好人奖状', 'scroll', 0, '贴墙上，掉了三次，又贴了三次。'],
    [5017, '一封信', 'envelope', 0, '没写寄给谁。也许就是寄给捡到的人。'],
    [9530, '人物风云录', 'green-book', 0, '街坊们的事，有一半是真的。'],
  ]),
  ...goods('paper', '白马村', [[106022001, '老屋的钥匙', 'gold-old-key', 0, '红纸包着。爸妈的门，只认这一把。']]),
  ...goods('paper', '积分商店', [[10000411, '互助组创建凭证', 'busts-in-silhouette', 0, '一个人是打工，一群人是互助组。']]),
  ...goods('paper', '老乡', [[113000010, '出租屋十日券', 'ticket-key', 0, '老乡回村十天，床板还记得他的形状。']]),
  ...goods('paper', '飞鸟驿站', [[Item.ITEM_ID_EXPRESS_MANAGE, '驿站管理证', 'card-package', 0, '挂在胸口，包裹见了都自己排队。']]),
  ...goods('paper', '永兴银行', [
    [Item.ITEM_ID_RECENT_FIVE_DAY_BILL, '五日流水单', 'receipt', 0, '五天怎么过的，它比你清楚。'],
    [Item.ITEM_ID_RECENT_TEN_DAY_BILL, '十日流水单', 'ledger', 0, '秦柜员盖了章，字小得像蚂蚁搬家。'],
  ]),
  ...goods('paper', '房产中介', [
    [Item.ITEM_ID_HOUSE_TYPE1_CARD, '永兴小区钥匙卡', 'key-house', 0, '滴的一声，到家了。'],
    [Item.ITEM_ID_HOUSE_TYPE2_CARD, '清水园钥匙卡', 'key-house-with-garden', 0, '滴的一声，电梯也到了。'],
    [Item.ITEM_ID_HOUSE_TYPE3_CARD, '文友山庄钥匙卡', 'key-castle', 0, '滴的一声，沈伯已经开了门。'],
  ]),
  ...goods('paper', '七月', [
    [
      Item.ITEM_ID_CARD_KEY,
      '七月家的门卡',
      'credit-card',
      0,
      '她说忘带钥匙的时候用，你没忘过。',
      { descSinceFlood: '锁让水泡过，认不得它了。你还认得。' },
    ],
  ]),
  ...goods('paper', '地铁', [[Item.ITEM_ID_REPORT_BOOK, '安检登记本', 'clipboard', 0, '剪刀三把，水果刀一把，活鹅一只。']]),
  ...goods('paper', '邮筒', [[Item.ITEM_ID_POST_ENVELOPE, '信封', 'incoming-envelope', 0, '空的时候最轻，装了话就重。']]),
  ...goods('paper', '永兴节', [
    [Item.ITEM_ID_ANNIVERSARY_NPC_BOOK, '街坊纪念册', 'red-notebook-with-decorative-cover', 0, '翻到哪一页，都有人跟你打招呼。'],
  ]),
  ...goods('keepsake', '标题画面', [
    [Item.ITEM_ID_HUB_BG1, '背景：永兴夜色', 'night-with-stars', 0, '打开游戏，城里的灯先亮了。'],
    [Item.ITEM_ID_HUB_BG2, '背景：满城烟花', 'photo-fireworks', 0, '每次回来都像过年。'],
  ]),
  ...goods('keepsake', '顶门', [[6503, '像素头套', 'alien-monster', 0, '戴上以后，走路都是一格一格的。']]),
  ...goods('present', '福利任务', [[999, '福利礼包', 'wrapped-gift', 0, '拆开之前，它什么都是。']]),
  ...goods('present', '永兴的猫', [[6100, '猫的见面礼', 'paw-prints', 0, '猫放下它就走了，没有回头。']]),
  ...goods('present', '满满超市', [[Item.ITEM_ID_SUPERMARKET_GIFT, '超市大礼包', 'box-shopping-cart', 0, '阮姐挑的，快到期的没放进去。']]),
]);
