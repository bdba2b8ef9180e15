/*
 * Builds a code pad with two fields, three and six digits.
 */
import { codePad } from '@/kit/codePad';

export default codePad('对方的邮政编码', [
  { field: 'nodeSeason', digits: 3, says: '片区' },
  { field: 'nodeRank', digits: 6, says: '信箱' },
] as const);
