/*
 * Draws the interface, icons, title, ride and scenes into sheets. The drawings come as records by
 * name; `under` turns short names into asset paths, and `packSheet` gets each record with a sheet
 * name, a scale and, in some calls, a quality and an effort. The icons depend on the tables, so
 * those are read first. After that the sheets are packed side by side, and one failure rejects the
 * whole call.
 */
import type { Drawing } from '#art/picture';
import { outdoorDrawings } from '#art/scenes/outdoors';
import { drivingDrawings, lateRideDrawings, passingDrawings, rideDrawings } from '#art/scenes/ride';
import { roomDrawings } from '#art/scenes/rooms';
import { titleDrawings } from '#art/scenes/title';
import { hudParts } from '#art/ui/hudParts';
import { earlyPictures, latePictures } from '#art/ui/named';
import { sdkParts } from '#art/ui/sdkParts';
import { skins } from '#art/ui/skins';
import type { AssetOutput } from '../assetOutput';
import { readTables } from '../tables/readTables';
import { iconDrawings } from './icons';
import { packSheet } from './packSheet';

/**
 * A drawing `x` under `scene/ride` becomes `scene/ride/x`.
 */
const under = (folder: string, drawings: Record<string, Drawing>): Record<string, Drawing> =>
  Object.fromEntries(Object.entries(drawings).map(([name, drawing]) => [`${folder}/${name}`, drawing]));

export async function drawInterface(out: AssetOutput): Promise<void> {
  // Each group has a folder of its own, so equal short names in two groups don't replace each
  // other when the records are merged.
  const interfaceParts = {
    ...under('2d/ui/kit', skins),
    ...under('2d/ui/hud', hudParts),
    ...under('_zvsdk_ui', sdkParts),
    ...under('scene/ride', drivingDrawings),
  };
  const icons = iconDrawings(await readTables());
  // The night ground is split off for `title-night`; left in `title`, it would be packed twice.
  const { groundNight, ...title } = titleDrawings;
  await Promise.all([
    ...Object.entries(icons.things).map(([sheet, drawings]) => packSheet(out, sheet, drawings, 1.5)),
    packSheet(out, 'icons', icons.interface, 1.5, undefined, 5),
    packSheet(out, 'ui', { ...interfaceParts, '2d/ui/_common/singleColor': skins.pixel!, ...earlyPictures }, 2, undefined, 5),
    packSheet(out, 'named', latePictures, 1.5, 92),
    packSheet(out, 'title', under('scene/title', title), 1.5, 85, 4),
    packSheet(out, 'title-night', under('scene/title', { groundNight }), 1.5, 85),
    packSheet(out, 'ride', under('scene/ride', rideDrawings), 1.25, 82),
    packSheet(out, 'ride-night', under('scene/ride', lateRideDrawings), 1.25, 82),
    packSheet(out, 'ride-town', under('scene/ride', passingDrawings), 1.25, 82),
    // Each room or place has a sheet of its own, because only one is seen at a time.
    ...Object.entries({ ...roomDrawings, ...outdoorDrawings }).map(([name, drawing]) =>
      packSheet(out, `scenes/${name}`, { [`scene/${name}`]: drawing }, 1.25, 82),
    ),
  ]);
}
