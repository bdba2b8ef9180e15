/*
 * Adds four contract papers to the item table through one `goods` call, which takes their shared
 * kind and source text once.
 */
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', [
  ...goods('paper', '合伙人', [
    [112_012_001, '早点铺合同', 'book-baozi', 0, '第一条：股东吃早饭也要付钱。'],
    [112_012_002, '服装街合同', 'book-dress', 0, '盖章的地方，缝了一颗扣子。'],
    [112_012_003, '养殖社合同', 'book-chicken', 0, '签名处有一个爪印，也算数。'],
    [112_012_004, '家具坊合同', 'book-chair', 0, '纸是刨花压的，闻着像松树林。'],
  ]),
]);
