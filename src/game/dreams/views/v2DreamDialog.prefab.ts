import { area, deco, group, image, picture } from '@/kit/words';

/** A figure that stands in a cloud up to its hips. The dialog enlarges it, and mirrors it if it looks the other way. */
const figure = <const N extends string, const I extends string>(field: N, icon: I, x: number, y: number) =>
  group(
    field,
    area({}, [image(icon, { width: 122, height: 140 }, { x: 0, y: 20 }), picture('game/dreams/cloud', { width: 132, height: 58, x: 0, y: -56 })]),
    { x, y, hidden: true },
  );

export default area({ width: 1024, height: 576 }, [
  picture('game/dreams/sky', { x: 0, y: 0 }),
  figure('nodePos4', 'icon4', -190, -20),
  figure('nodePos5', 'icon5', 190, -20),
  figure('nodePos1', 'icon1', -330, -120),
  figure('nodePos2', 'icon2', 330, -120),
  figure('nodePos3', 'icon3', 0, -130),
  deco('arrowDown', { x: 0, y: -258 }),
]);
