import { OperatePanel } from '@/world/building/OperatePanel';

/** The buttons around a shop or ornament on the building screen. */
export class vMapBuildOperate extends OperatePanel {}
