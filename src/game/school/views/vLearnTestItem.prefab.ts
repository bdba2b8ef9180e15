import { numberCell } from '@/kit/questions';

/** Answers are judged when the paper is handed in: until then a pencil says that there is one. */
export default numberCell(46, 'icon/pencil');
