import { bubble, deco, group, text, touchable } from './words';

/** A button with the kind of things that a list shows now. It opens the other kinds. */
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
