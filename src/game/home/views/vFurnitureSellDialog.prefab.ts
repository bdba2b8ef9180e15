import { sellGrid } from '@/kit/sellGrid';

export default sellGrid('卖旧家具', '搬不进门的，看腻了的，\n住得下四折收。');
