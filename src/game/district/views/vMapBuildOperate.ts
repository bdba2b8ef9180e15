import { OperatePanel } from '@/world/building/OperatePanel';

/** What to do with a thing of the new district. */
export class vMapBuildOperate extends OperatePanel {}
