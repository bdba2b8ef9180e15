import { numberCell } from '@/kit/questions';

/** A pencil marks answered questions: whether an answer is right is shown only after the test. */
export default numberCell(46, 'icon/pencil');
