import type { SetUpStaffRow } from './rows';

const FACES: Record<number, string> = { 1: 'p1', 2: 'p12', 3: 'p7', 4: 'p18' };

export const staffFace = (staffId: number): string => `portrait/${FACES[staffId] ?? 'p1'}/face`;
export const staffEffect = ({ winValue, loseValue }: SetUpStaffRow): string =>
  `员工效果：策略盈利+${Math.floor(100 * winValue + 1e-6)}%；策略亏损${-Math.floor(100 * loseValue + 1e-6)}%`;
