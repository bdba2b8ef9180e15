import { numberCell } from '@/kit/questions';

// A little larger than its place: a thumb has to find it.
export default numberCell(44);
