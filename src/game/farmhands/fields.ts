/*
 * Hands out the live field records, so a caller's changes reach the saved state.
 */
import { type FieldInfo, hands } from './record';

export const getAllFieldInfos = (): Record<number, FieldInfo> => hands.record.allFieldInfos;
export const getFieldInfoByFieldId = (fieldId: number): FieldInfo | undefined => hands.record.allFieldInfos[fieldId];
