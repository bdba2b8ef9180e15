/*
 * Builds a code pad with one field of five digits.
 */
import { codePad } from '@/kit/codePad';

export default codePad('加入特定组', [{ field: 'nodeRank', digits: 5, says: '互助组的id，楼门口写着' }] as const);
