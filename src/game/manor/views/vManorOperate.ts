import { OperatePanel } from '@/world/building/OperatePanel';

/** The buttons at a thing on the land. */
export class vManorOperate extends OperatePanel {}
