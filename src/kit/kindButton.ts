import { bubble, deco, group, text, touchable } from './words';

/** A button above a list of items. It names the kind that the list shows now, and opens the choice of kinds. */
export const kindButton = (skin: 'tab' | 'tabPaper' = 'tab', width = 150) =>
  touchable(
    'buttonAll',
    bubble(skin, [text('labelSubTypeName', 'label'), group('nodeButtonAllShow', deco('arrowDown', { width: 16, height: 16 }))], {
      row: true,
      width,
      height: 44,
      justify: 'center',
    }),
  );
