import { OperatePanel } from '@/world/building/OperatePanel';

/** What to do with a thing on the land in the country. */
export class vManorOperate extends OperatePanel {}
