/*
 * Defines the chessman, the item that the club's story and reward tables hand out.
 */
import { CHESSMAN } from '#content/goods/chessClub';
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';

export default rows(
  'item_template_db',
  'common',
  goods('present', '聚贤棋社', [[CHESSMAN, '红木棋子', 'box-chess-pawn', 15, '单独一颗，不知道是谁的。揣着它，走路都先想三步。']]),
);
