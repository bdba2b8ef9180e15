/*
 * Adds the district's messages to the shared `Messages` interface, so that each name is tied to
 * the type of its payload. It holds types alone and does nothing at run time.
 */
import type { Placeable } from '@/world/building/Placeable';
import type { BuildInfo, DecorateInfo } from './record';

/**
 * An alias for readers only; the compiler accepts any number here.
 */
type PedestrainId = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_MAP_BUILD_BUILD_CANCEL: Placeable;
    MSG_MAP_BUILD_BUILD_CREATE: { info: BuildInfo };
    MSG_MAP_BUILD_BUILD_CREATE_SUC: Placeable;
    MSG_MAP_BUILD_BUILD_LOAD_OVER_INSTALL: Placeable;
    MSG_MAP_BUILD_BUILD_LOAD_OVER_UNINSTALL: Placeable;
    MSG_MAP_BUILD_BUILD_REMOVE: { uid: number };
    MSG_MAP_BUILD_DECORATE_CANCEL: Placeable;
    MSG_MAP_BUILD_DECORATE_CREATE: { info: DecorateInfo };
    MSG_MAP_BUILD_DECORATE_CREATE_SUC: Placeable;
    MSG_MAP_BUILD_DECORATE_LOAD_OVER_INSTALL: Placeable;
    MSG_MAP_BUILD_DECORATE_LOAD_OVER_UNINSTALL: Placeable;
    MSG_MAP_BUILD_DECORATE_REMOVE: { uid: number };
    /**
     * Carries no payload.
     */
    MSG_MAP_BUILD_TIP_REFRESH: undefined;
    MSG_NEW_MAP_PEDESTRAIN_ADD: PedestrainId;
  }
}
