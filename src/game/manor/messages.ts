import type { Placeable } from '@/world/building/Placeable';
import type { BuildingInfo, DecorateInfo } from './record';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_MAP_MANOR_BUILD_CANCEL: Placeable;
    MSG_MAP_MANOR_BUILD_CREATE: { info: BuildingInfo };
    MSG_MAP_MANOR_BUILD_CREATE_SUC: Placeable;
    MSG_MAP_MANOR_BUILD_LOAD_OVER_INSTALL: Placeable;
    MSG_MAP_MANOR_BUILD_LOAD_OVER_UNINSTALL: Placeable;
    MSG_MAP_MANOR_BUILD_REMOVE: { uid: number };
    MSG_MAP_MANOR_DECORATE_CANCEL: Placeable;
    MSG_MAP_MANOR_DECORATE_CREATE: { info: DecorateInfo };
    MSG_MAP_MANOR_DECORATE_CREATE_SUC: Placeable;
    MSG_MAP_MANOR_DECORATE_LOAD_OVER_INSTALL: Placeable;
    MSG_MAP_MANOR_DECORATE_LOAD_OVER_UNINSTALL: Placeable;
    MSG_MAP_MANOR_DECORATE_REMOVE: { uid: number };
  }
}
