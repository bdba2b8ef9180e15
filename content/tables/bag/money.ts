/*
 * Makes item rows of everything that is counted like an item but is no thing to use up or wear:
 * currencies, tickets and plain counters. Each call of `goods` takes a group, the text for
 * `access` and a list of entries with id, name, icon, price and description, and an optional last
 * part with further columns. Every price is 0. Names and icons must be unique among all items,
 * which is why many icons carry a prefix such as `coin-`, `ticket-` or `piece-`. Energy and the
 * repair counter also have rows in `item_recover_db`, which refill them over time.
 */
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * Further columns for entries that carry the flag `ITEM_FLAG_NO_SHOW`: energy, diamonds, robot
 * experience and all the counters at the end. The counters need it most, having neither an
 * `access` nor a description to show.
 */
const hidden = { flag: Item.ITEM_FLAG_NO_SHOW };

// Currencies and tickets. No shop sells them: each reaches the player in its own way.
export default rows('item_template_db', 'common', [
  ...goods('money', '打工', [
    [Item.ITEM_ID_GOLD, '金钱', 'coin', 0, '来得慢，走得快，还不打招呼。'],
    [Item.ITEM_ID_ENERGY, '体力', 'high-voltage', 0, '睡一觉就有，不睡就没有。', hidden],
    [Item.ITEM_ID_DIAMONDS, '钻石', 'gem-stone', 0, '亮晶晶的，永兴没人收。', hidden],
  ]),
  ...goods('money', '天天报到，手不闲着，街坊都给你记着', [[Item.ITEM_ID_LOYALTY, '积分券', 'star', 0, '积分商店只认它：换帽子，换信封。']]),
  ...goods('money', '街坊委托', [[Item.ITEM_ID_TRUST_COIN, '委托币', 'coin-handshake', 0, '帮过的忙，都在这儿记着。委托小铺收。']]),
  ...goods('money', '家园', [[Item.ITEM_ID_HOUSE_COIN, '家园币', 'coin-house-with-garden', 0, '花园里长出来的零花钱。']]),
  ...goods('money', '影响之星', [[Item.ITEM_ID_FENGYU_COIN, '风云币', 'cyclone', 0, '名气兑成的钱，只有风云铺认。风大的时候要捂紧。']]),
  ...goods('money', '沙盘', [[Item.ITEM_ID_BELIEF_POINT, '信仰点', 'folded-hands', 0, '小人们悄悄放在桌上的。']]),
  ...goods('money', '机甲格斗馆', [
    [Item.ITEM_ID_HAPPY_FIGHT_GOLD, '机器人币', 'coin-robot', 0, '出了格斗馆，只能听个响。'],
    [Item.ITEM_ID_HAPPY_FIGHT_ROBOT_EXP, '机器人经验', 'card-robot', 0, '挨过的拳头不会白挨。', hidden],
  ]),
  ...goods('money', '永兴博物馆', [[Item.ITEM_ID_MUSEUM_INTEGRAL, '博物馆积分', 'coin-classical-building', 0, '交出去的是宝贝，收回来的是心安。']]),
  ...goods('money', '战令', [
    [Item.ITEM_ID_ITEM_FRAGMENT, '道具碎片', 'piece-star', 0, '凑一凑，总能凑出点什么。'],
    [Item.ITEM_ID_SKIN_FRAGMENT, '皮肤碎片', 'piece-t-shirt', 0, '一块布头，离一件衣服还有点远。'],
  ]),

  ...goods('ticket', '委托小铺、积分商店', [
    [Item.ITEM_ID_FREE_AD_TICKET, '免广告券', 'ticket-clapper-board', 0, '省下的三十秒，可以发呆。'],
    [Item.ITEM_ID_TRUST_CARD, '委托券', 'placard', 0, '今天还想多帮一个忙，就用它。'],
  ]),
  ...goods('ticket', '新区的街坊委托', [[Item.ITEM_ID_BUILD_SPEDD_ADD_ITEM, '加速券', 'rocket', 0, '工匠看见它，锤子都快了。']]),
  ...goods('ticket', '有福杂货', [[Item.ITEM_ID_LOTTERY, '刮刮乐', 'scratch-card', 0, '刮之前，你是有可能的有钱人。']]),
  ...goods('ticket', '积分商店', [[Item.ITEM_ID_DISCOUNT_COUPON, '折扣券', 'label', 0, '开新菜地便宜两成。为了用它，又多买了两样。']]),
  ...goods('ticket', '满满超市', [[Item.ITEM_ID_FLASH_SALE_TICKET, '抢购门票', 'shopping-cart', 0, '有票的人不挤，有票的人很多。']]),
  ...goods('ticket', '积分商店', [
    [Item.ITEM_ID_STALL_ONLINE_RENT, '网店七日租约', 'plan-shopping-bags', 0, '七天之内，你是掌柜的。'],
    [Item.ITEM_ID_STALL_ONLINE_RENT_1, '网店一日租约', 'ticket-shopping-bags', 0, '先当一天掌柜的试试。'],
  ]),
  ...goods('ticket', '设置', [[Item.ITEM_ID_RECORD_MOVE, '存档迁移凭证', 'floppy-disk', 0, '换了手机，日子还接着过。']]),

  // Counters that only code reads.
  ...goods('ticket', '', [
    [Item.ITEM_ID_VIDEO_SHARE_COUNT, '录屏分享次数', 'video-camera', 0, '', hidden],
    [Item.ITEM_ID_RANK_COUNT, '排位次数', 'ticket-trophy', 0, '', hidden],
    [Item.ITEM_ID_STAGE_COUNT, '闯关次数', 'chequered-flag', 0, '', hidden],
    [Item.ITEM_ID_CHARM_LIFE_COUNT, '魅力次数', 'sparkling-heart', 0, '', hidden],
    [Item.ITEM_ID_APPOINTMENT_COUNT, '约会次数', 'two-hearts', 0, '', hidden],
    [Item.ITEM_ID_REPAIR_AD_COUNT, '修复助力次数', 'hammer-and-wrench', 0, '', hidden],
  ]),
]);
