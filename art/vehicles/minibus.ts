import { line, oval, path, rect, text } from '../gen/svg';

/** The minibus that brings new people to the town, with luggage on its roof. 232 long. Its wheels, which stand on y = 0, are drawn separately. */
export const minibus =
  rect(36, -132, 132, 6, '#9a8fae', 3) +
  rect(44, -156, 44, 25, '#c9824e', 5) +
  rect(62, -156, 6, 25, '#8a5a3a') +
  rect(92, -150, 34, 19, '#f4664e', 8) +
  rect(130, -154, 30, 23, '#4fae7a', 4) +
  path('M4-20V-112C4-122 12-128 24-128H170C190-128 200-112 212-84L222-72C230-68 232-60 232-50V-20Z', '#f7f3ea') +
  rect(4, -66, 228, 18, '#5bb0e0') +
  path('M4-34H232V-20H4Z', '#d9d0e0') +
  [18, 64, 110].map((x) => rect(x, -114, 38, 40, '#c5ecf6', 6) + path(`M${x + 8}-76l14-36h9l-14 36Z`, '#fff', 'opacity=".4"')).join('') +
  path('M158-114H172C184-114 194-98 202-76H158Z', '#c5ecf6') +
  line('M153-118V-24', '#c9bfd4', 2.5) +
  rect(160, -58, 12, 4, '#8f8da6', 2) +
  text(78, -52, '县城 — 永兴', 13, '#fff') +
  oval(228, -48, 5, 7, '#fff3b0') +
  rect(2, -46, 6, 12, '#e2483a', 3);
