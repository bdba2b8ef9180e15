import { sellCell } from '@/kit/sellCell';

export default sellCell;
