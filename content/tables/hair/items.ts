/*
 * Defines the items of the hair salon: fragments, the magazine, vouchers, dyes and the four notes.
 */
import { goods } from '#content/goods/goods';
import { dyes } from '#content/goods/hair';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * The dye items are made from the same list as hair_dye_db and reuse its ids, so an item and its
 * dye always carry the same number. Dye 9407 isn't in that list; hair_dye_db appends it by hand,
 * and it has its own line here for the same reason, with its name, icon and text repeated. The ids
 * 9014 to 9017 are the ones that the steps of the note series wait for.
 */
export default rows('item_template_db', 'common', [
  ...goods('hair', '剪刀手理发', [
    [Item.ITEM_ID_HAIR_DYE_FRAGMENT, '染料碎块', 'artist-palette', 0, '五颜六色，就是还不够染一撮。'],
    [Item.ITEM_ID_HAIR_MAP, '发型杂志', 'newspaper', 0, '每一页托尼老师都说：这个我会。'],
    [9006, '公告栏发型券', 'ticket-scissors', 0, '撕下来的时候，半边纸还贴在墙上。'],
    [9007, '老街坊发型券', 'ticket-hair-pick', 0, '故事里的发型，剪出来是另一个故事。'],
    [9008, '猫咪发型券', 'ticket-cat', 0, '猫推荐的，剪完耳朵会凉。'],
    [9407, '说不清的颜色', 'brown-heart', 0, '托尼老师看了很久，说：别相信我。'],
  ]),
  ...goods(
    'hair',
    '剪刀手理发',
    dyes.map(([id, , name, icon, says]) => [id, `染发剂·${name}`, icon, 0, says]),
  ),
  ...goods('paper', '剪刀手理发', [
    [9014, '第一张纸条', 'page-with-curl', 0, '背面写着：剪短一点。'],
    [9015, '第二张纸条', 'blue-page-with-curl', 0, '背面写着：再短一点。'],
    [9016, '第三张纸条', 'gold-page-with-curl', 0, '背面写着：过了。'],
    [9017, '第四张纸条', 'red-page-with-curl', 0, '背面写着：戴帽子吧。'],
  ]),
]);
