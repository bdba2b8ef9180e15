import { exact } from '@/zvframework/tools/data';
import type { SetUpStaffRow } from './rows';

const FACES: Record<number, string> = { 1: 'p1', 2: 'p12', 3: 'p7', 4: 'p18' };

export const staffFace = (staffId: number): string => `portrait/${FACES[staffId] ?? 'p1'}/face`;
export const staffEffect = ({ winValue, loseValue }: SetUpStaffRow): string =>
  `员工效果：策略盈利+${Math.floor(exact(100 * winValue))}%；策略亏损${-Math.floor(exact(100 * loseValue))}%`;
