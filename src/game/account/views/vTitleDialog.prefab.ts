/*
 * Lays out the choice of a title: a hint, one row of cells and a button to confirm.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { mainButton, say } from '@/kit/words';

/**
 * Four cells of 154 with gaps of 10 take 646 of the list's 656.
 */
export default windowDialog({ title: '称号', keeper: { who: 'Fugui', says: '戴上照照，镜子不收钱。' }, width: 700, gap: 14 }, [
  say('赛季挑战上榜就有。挑一个戴着，排行榜上大家都看得见。', 'body'),
  list('nodeList', { width: 656, height: 196, cell: [154, 190], rows: 1, middle: true, gap: 10 }),
  mainButton('buttonSure', '确 定', { width: 200 }),
]);
