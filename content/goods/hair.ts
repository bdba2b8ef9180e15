/*
 * Two hand-written tables describe what a barber can do to the player's hair: cut it or colour it.
 * Rows are positional tuples, so a value in the wrong place changes its meaning, and the type
 * catches that only where neighbouring types differ. The cuts that cost 0 are also the ones whose
 * ids lie outside the 124001 series. Dyes carry no price; they have a recipe of item ids instead.
 */
import type { HairStyle } from '#art/gen/hair';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Styles of 剪刀手理发. `piece`: the drawing. `price`: 元; styles for 0 are taught by a voucher or a magazine. */
export const styles: readonly (readonly [id: number, piece: HairStyle, name: string, price: number, desc: string])[] = [
  [124001001, 'short', '清爽短发', 60, '风吹过来，耳朵第一个知道。'],
  [124001002, 'side', '三七分', 80, '三分想法，七分发胶。'],
  [124001003, 'brush', '板寸', 60, '洗头省水，挨夸省时间。'],
  [124001004, 'fringe', '厚刘海', 90, '眉毛放假，一放三个月。'],
  [124001005, 'undercut', '托尼同款', 160, '剪完会忍不住跟人说：相信我。'],
  [124001006, 'curls', '羊毛卷', 220, '下雨天会大一圈，别慌。'],
  [124001007, 'bowl', '锅盖头', 60, '锅是真的锅，洗过了。'],
  [124001008, 'bob', '齐耳短发', 100, '点头的时候，头发也同意。'],
  [124001009, 'tail', '马尾', 80, '跑起来，它比你先到。'],
  [124001010, 'plaits', '双麻花', 110, '一条管左边，一条管右边。'],
  [124001011, 'braid', '一条大辫子', 120, '可以当围巾，别当跳绳。'],
  [124001012, 'bun', '丸子头', 90, '里面没有馅，问过很多遍了。'],
  [Item.ITEM_ID_HAIR_MAP, 'long', '杂志第七页', 0, '模特在笑，你也尽量。'],
  [9009, 'waves', '半边浪', 0, '左边是海，右边是岸。'],
  [9013, 'mane', '猫咪炸毛头', 0, '看见黄瓜会更蓬一点。'],
  [9010, 'tuft', '老街坊小草头', 0, '头顶三根草，三十年没浇过水。'],
];

/**
 * Item ids for the dye recipes. A recipe may name an item twice, and the repeat counts: COFFEE,
 * COFFEE, CHOCOLATE is black, while COFFEE, CHOCOLATE is brown. Each recipe is a different mix, so
 * a new dye needs a combination that isn't taken yet.
 */
const ROSE = 104002001;
const SUNFLOWER = 104002002;
const HYACINTH = 104002004;
const HIBISCUS = 104002006;
const CLOVER = 104002010;
const CHESTNUT = 104001207;
const CHOCOLATE = 104001302;
const MILK = 104001501;
const COFFEE = 104001604;
const GRAPES = 104001706;
const LEMON = 104001711;

/** Dyes. `says`: the barber's words. `recipe`: items from which the dye is mixed. */
export const dyes: readonly (readonly [id: number, color: string, name: string, icon: string, says: string, recipe: number[]])[] = [
  [124000101, 'black', '乌黑', 'dye-black', '最难染的颜色，因为谁都以为自己有。', [COFFEE, COFFEE, CHOCOLATE]],
  [124000102, 'brown', '深棕', 'dye-brown', '太阳底下才看得出来，像没染一样贵。', [COFFEE, CHOCOLATE]],
  [124000103, 'chestnut', '栗子色', 'dye-chestnut', '闻着有点甜，别让小孩舔。', [CHESTNUT, CHESTNUT, MILK]],
  [124000104, 'blond', '麦田金', 'dye-blond', '秋天走在路上，麻雀会跟着你。', [SUNFLOWER, LEMON]],
  [124000105, 'silver', '奶奶灰', 'dye-silver', '真奶奶看了都说：何必呢。', [MILK, MILK, LEMON]],
  [124000106, 'red', '辣椒红', 'dye-red', '汤婶问你加不加辣，你已经加了。', [ROSE, ROSE, LEMON]],
  [124000107, 'pink', '木槿粉', 'dye-pink', '相信我，过两天就习惯了。', [HIBISCUS, MILK]],
  [124000108, 'violet', '葡萄紫', 'dye-violet', '吐不吐皮，看你自己。', [GRAPES, GRAPES, HYACINTH]],
  [124000109, 'blue', '江水蓝', 'dye-blue', '下雨天会和河认错。', [HYACINTH, HYACINTH]],
  [124000110, 'mint', '薄荷绿', 'dye-mint', '夏天凉快两度，是心里的两度。', [CLOVER, MILK]],
];
