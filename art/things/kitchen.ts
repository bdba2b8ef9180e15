import { dark, g, light, line, oval, path, rect } from './shapes';

const dough = '#fff0d2';
const crust = '#e8b468';

/** Draws a bun in a bamboo steamer. Without the steamer, the white bun could hardly be seen on the cream background. */
const bun = (color: string, more = ''): string =>
  path('M4 22C3 12 9 6 16 6S29 12 28 22C27 26 5 26 4 22Z', dark(color, 0.16)) +
  path('M4 21C3 12 9 6 16 6C22 6 26 10 27 16C26 22 20 24 15 24S4 24 4 21Z', color) +
  more +
  rect(1.5, 21, 29, 8, '#b98450', 2.5) +
  rect(1.5, 21, 29, 3.5, '#e0b070', 1.8) +
  line('M7 26H12M16 26H24', '#d9a066', 1.2);
const pleats =
  line('M16 9Q13 13 8 15M16 9Q15 14 13 18M16 9Q18 14 20 18M16 9Q19 13 24 15', dark(dough, 0.16), 1.3) + oval(16, 9.2, 1.7, 1.2, dark(dough, 0.2));
const steam = line('M11 5Q9.5 3.5 11 2M16 4.5Q14.500 3 16 1.500M21 5Q19.500 3.500 21 2', '#c9c3dc', 1.3);
const bowl = (color: string, food: string) =>
  food +
  path('M3 15H29C29 23 24 28 20 28H12C8 28 3 23 3 15Z', color) +
  path('M22 15H29C29 23 24 28 20 28H17C21 26 22 20 22 15Z', dark(color, 0.2)) +
  rect(11, 27, 10, 2.5, dark(color, 0.3), 1.2) +
  rect(3, 14, 26, 2.4, light(color, 0.5), 1.2);

export const kitchen: Record<string, string> = {
  // A fish longer than its plate, brown with sauce, with scallions on it.
  'stewed-fish':
    oval(16, 21, 15.5, 8, '#cfe0ee') +
    oval(16, 20, 15, 7.2, '#ffffff') +
    oval(16, 20, 12, 5.2, '#8a4a22') +
    path('M25 18L31 13Q29.500 18 31 23L25 20Z', '#a85a28') +
    path('M2 19Q9 10 19 13.500Q25 16 27 19Q22 25 13 24.500Q6 24 2 19Z', '#b8652c') +
    path('M4 18Q10 12 19 14.500Q15 15 10 17Z', '#d98a48') +
    line('M11 15.500L13 22M15.500 15L17 22M20 16L21 21', '#7a3a18', 1.3) +
    oval(6, 18, 1.1, 1.1, '#fff6e4') +
    line('M9 19l3 1.500M14 17.500l3-1M17 21l3 .500M22 18l2 1', '#5fbf5a', 1.5) +
    line('M11 8Q9.500 6.500 11 5M16 8Q14.500 6 16 4M21 8Q19.500 6.500 21 5', '#c9c3dc', 1.3),
  // A hand-beaten wok, with the marks of the hammer.
  wok:
    path('M5 15C1 13 1 19 6 19M27 15C31 13 31 19 26 19', 'none', 'stroke="#7d7a92" stroke-width="2.400"') +
    path('M4 14H28C28 23 22 28 16 28S4 23 4 14Z', '#57536a') +
    path('M21 14H28C28 23 22 28 16 28C20 26 22 20 21 14Z', '#433f56') +
    oval(16, 14, 12, 4.2, '#7d7a92') +
    oval(16, 14.6, 9.8, 3, '#393549') +
    line('M9 20.500L11 21.500M13 24L15.500 24.500M10 17.500L12 18M15 20.500L17 21', '#8b88a0', 1.3),
  'red-apron':
    line('M11 9C11 2.500 21 2.500 21 9M9 15.500L3 18.500M23 15.500L29 18.500', dark('#e8492f', 0.3), 1.8) +
    path('M10.500 8H21.500L23 15Q26 18 26.500 28Q16 31 5.500 28Q6 18 9 15Z', '#e8492f') +
    path('M18.500 8H21.500L23 15Q26 18 26.500 28Q23.500 29.200 20 29.500Q21.500 17 18.500 8Z', dark('#e8492f', 0.16)) +
    rect(10.5, 18.5, 11, 6.5, light('#e8492f', 0.24), 1.6) +
    line('M10.500 20.500H21.500', '#fff6d8', 1.2),
  mantou: bun(dough, oval(11, 13, 4, 2.4, '#ffffff', 'opacity=".8"')),
  baozi: steam + bun(dough, pleats),
  'vegetable-bun': bun(
    '#dff0c0',
    line('M16 9Q13 13 8 15M16 9Q15 14 13 18M16 9Q18 14 20 18M16 9Q19 13 24 15', '#8fbf5a', 1.3) + oval(16, 9.2, 1.7, 1.2, '#7cae4a'),
  ),
  'flower-roll': bun(dough, line('M6 20Q10 12 16 18T26 16M7 15Q14 8 20 13M10 24Q17 18 25 22', '#6fae4a', 1.5)),
  guokui:
    oval(16, 18, 13.5, 10, dark(crust, 0.25)) +
    oval(16, 16, 13.5, 10, crust) +
    oval(16, 15.5, 10, 7, light(crust, 0.4)) +
    [
      [11, 13],
      [17, 11],
      [21, 16],
      [13, 18],
      [18, 19],
    ]
      .map(([x, y]) => oval(x!, y!, 1, 0.7, '#fff6d8'))
      .join('') +
    line('M8 15Q10 11 15 10', '#fff6d8', 1.2, 'opacity=".7"'),
  roujiamo:
    path('M4 14C4 7 28 7 28 14V16H4Z', crust) +
    path('M3 16Q7 20 10 17T17 18T23 17T29 16V20H3Z', '#6fbf4f') +
    rect(4, 17, 24, 4.5, '#9a4a34', 2) +
    path('M4 20H28C28 27 22 27 16 27S4 27 4 20Z', dark(crust, 0.1)) +
    line('M9 11Q12 9 17 9', '#fff0c8', 1.5),
  youtiao: g(
    16,
    16,
    rect(-13, -6, 26, 5.6, crust, 2.8) + rect(-13, 0, 26, 5.6, dark(crust, 0.14), 2.8) + line('M-9-4H-2M3-4H8M-7 2.600H0M5 2.600H9', '#fff0c8', 1.3),
    -34,
  ),
  // An egg with a darker edge, so that three eggs in a row don't look like one thing.
  egg:
    path('M16 4C21 4 26 13 26 19C26 25 21.500 29 16 29S6 25 6 19C6 13 11 4 16 4Z', '#d9954e') +
    path('M15.500 5C20 5 24 13 24 18.500C24 24 20.500 27.500 15.500 27.500S7 24 7 18.500C7 13 11 5 15.500 5Z', '#f6c08a') +
    oval(12.5, 13, 2, 3.6, '#fde3c4'),
  // A low, wide tin, with its key at the side and a picture of the meat on it.
  'luncheon-meat':
    rect(3, 9, 26, 18, '#2f74c0', 4) +
    rect(23, 9, 6, 18, '#245c9c', 4) +
    rect(2, 7, 28, 4, '#d8deea', 2) +
    rect(2, 25, 28, 4, '#b4bccf', 2) +
    rect(6, 13, 20, 10, '#fffaf0', 3) +
    rect(8.5, 14.5, 11, 7, '#e8878a', 2) +
    rect(8.5, 14.5, 11, 2.4, '#f6b3b0', 1.2) +
    line('M21.500 15.500V20.500M23.500 15.500V20.500', '#e8878a', 1.2) +
    line('M11 7Q16 1 21 7', '#8b93ab', 1.6),
  'tea-egg':
    oval(16, 17.5, 10, 12, '#b87a4a') +
    oval(14, 16, 8, 10, '#cf9460') +
    line('M9 14L13 17L11 21M13 17L18 15L20 20M18 15L20 9M18 23L16 27', '#7a4a2c', 1.2),
  'scallion-pancake':
    oval(16, 17.5, 13.5, 10.5, dark(crust, 0.2)) +
    oval(16, 16, 13.5, 10.5, crust) +
    line('M16 16m-2 0a2 2 0 1 1 3 2a5 4 0 1 1 3-6a8 6.500 0 1 1-10-2', light(crust, 0.5), 1.5) +
    [
      [10, 13],
      [20, 12],
      [22, 18],
      [13, 21],
      [17, 9],
    ]
      .map(([x, y]) => rect(x!, y!, 2.6, 1.3, '#57a34a', 0.6))
      .join(''),
  zongzi:
    path('M16 3L30 27H2Z', '#57a34a', 'stroke="#57a34a" stroke-width="3" stroke-linejoin="round"') +
    path('M16 3L30 27H17Z', '#3f8a3a') +
    line('M6 20L25 18M9 14L28 24', '#ffe08a', 1.8) +
    line('M16 5L10 25', '#7cc75a', 1.2),
  'reed-leaves':
    path('M3 24C6 12 18 4 30 4C28 14 16 24 3 24Z', '#3f8a3a') +
    path('M2 28C8 17 19 11 31 13C27 22 15 29 2 28Z', '#57a34a') +
    line('M4 27Q16 19 29 14M6 22Q16 11 28 5', '#8fd06a', 1.4) +
    line('M8 17L14 29', '#ffe08a', 2),
  'sticky-rice':
    path('M4 15H28C28 24 23 28 19 28H13C9 28 4 24 4 15Z', '#57a0d8') +
    path('M22 15H28C28 24 23 28 19 28H17C21 26 22 20 22 15Z', '#3f7cb8') +
    [7, 12, 17, 22, 10, 15, 20].map((x, i) => oval(x + 1, i < 4 ? 13 : 9.5, 3.4, 2.4, i % 2 ? '#fffaf0' : '#efe2cc')).join(''),
  tanghulu: g(
    16,
    16,
    line('M0-13V14', '#d9a86c', 1.8) +
      [-9, -2.5, 4].map((y) => oval(0, y, 4.4, 4.1, '#d8322f') + oval(-1.3, y - 1.4, 1.4, 1, '#ffb0a0')).join('') +
      oval(0, -13.5, 1.2, 1.2, '#ffe08a'),
    34,
  ),
  'lamb-skewer': g(
    16,
    16,
    line('M0-15V15', '#b8c2d6', 1.6) +
      [-10, -4.5, 1, 6.5]
        .map((y, i) => rect(-4, y - 2.5, 8, 5, i % 2 ? '#e8b08a' : '#a0522f', 1.8) + line(`M-2 ${y - 1}h3`, '#ffd9a0', 0.9))
        .join(''),
    38,
  ),
  'sugar-figure':
    line('M16 20V30', '#d9a86c', 1.8) +
    path('M6 18C4 10 10 8 12 11C10 5 16 2 19 5C22 3 25 6 23 9C28 9 29 15 25 17C24 21 18 21 16 20C12 22 7 21 6 18Z', '#e89a2f') +
    path('M9 17C8 12 12 12 13 14C13 9 17 7 18 9', 'none', 'stroke="#ffd98a" stroke-width="1.500" stroke-linecap="round"') +
    oval(21, 8, 1.1, 1.1, '#7a4a1c'),
  // A figure of burnt sugar, with the face of the person who buys it
  'sugar-face':
    line('M16 22V31', '#d9a86c', 1.8) +
    path('M9 11C9 5 14 2 19 3L21 1L21.500 4C25 6 25 10 24 12L26.500 16L24 17C24.500 21 23 23 20 22.500L19 25H10C12 20 9 17 9 11Z', '#e89a2f') +
    path('M9 11C9 5 14 2 19 3L21 1L21.500 4C23 5 24 7 24 8C20 9 17 8 15.500 10C15 13 13 14 11 15C9.500 14 9 13 9 11Z', '#c8741c') +
    path('M19.500 18.500C21 19.500 22 19 23 17.800', 'none', 'stroke="#7a4a1c" stroke-width="1.100" stroke-linecap="round"') +
    oval(21, 12.5, 1, 1.3, '#7a4a1c') +
    path('M12 18C12.500 20 12.500 21 12 23', 'none', 'stroke="#ffd98a" stroke-width="1.300" stroke-linecap="round"'),
  'soy-milk':
    path('M8 9H24L22.500 29H9.500Z', '#fff8e9') +
    path('M19 9H24L22.500 29H18Z', '#e6d8c4') +
    rect(7, 6, 18, 4, '#57a34a', 1.6) +
    oval(15, 19, 4, 4, '#ffd98a') +
    oval(15, 19, 2, 2.4, '#e0a84a') +
    line('M19 6L21 1.500', '#e8492f', 1.8),
  tofu:
    rect(1.5, 24, 29, 5, '#57a34a', 2.5) +
    rect(1.5, 24, 29, 2, '#7cc75a', 1) +
    path('M4 12L16 7L28 12L16 17Z', '#ffffff') +
    path('M4 12L16 17V27L4 22Z', '#f2ead8') +
    path('M28 12L16 17V27L28 22Z', '#dccfc4'),
  'rice-sack':
    path('M7 8C3 16 3 27 6 29H26C29 27 29 16 25 8Z', '#e0c08a') +
    path('M21 8H25C29 16 29 27 26 29H19C24 26 25 16 21 8Z', '#c8a068') +
    path('M5 8L8 3L12 5L16 2.500L20 5L24 3L27 8Z', '#f0d8a8') +
    line('M7 9H25', '#a8683a', 2) +
    oval(15.5, 19, 7, 6.4, '#fffaf0') +
    line('M12 20L14 17M16 21.500L17.500 18.500M18.500 19.500L20 17M13.500 22.500L15 20', '#d9c8a8', 1.5),
  'tofu-pudding': bowl('#4a86d0', oval(16, 14, 11, 5, '#fffaf0') + oval(13, 12, 3, 1.2, '#c8603a') + rect(18, 11, 2.4, 1.2, '#57a34a', 0.5)),
  congee: bowl(
    '#e8a24a',
    oval(16, 14, 11, 4.6, '#f7dcc0') +
      [
        [11, 13, '#c8423a'],
        [16, 12, '#8a5a3c'],
        [20, 13.5, '#e0a94a'],
        [14, 15, '#6fae4a'],
      ]
        .map(([x, y, c]) => oval(Number(x), Number(y), 1.6, 1.1, String(c)))
        .join(''),
  ),
  'noodle-soup':
    steam +
    bowl(
      '#d8432f',
      oval(16, 14, 11, 4.6, '#f4c878') +
        line('M8 13Q12 10 16 13T24 13M9 15Q13 12 17 15', '#fff0c0', 1.3) +
        rect(18, 10, 5, 3, '#a0522f', 1) +
        oval(11, 11.5, 1.3, 0.9, '#57a34a'),
    ),
  'mineral-water':
    path(
      'M13 6.500H19V9C23 11 23.500 13 23.500 16V27.500C23.500 29.500 22.500 30.500 20.500 30.500H11.500C9.500 30.500 8.500 29.500 8.500 27.500V16C8.500 13 9 11 13 9Z',
      '#bfe9f7',
    ) +
    path(
      'M9 13.500H23Q23.500 14.500 23.500 16V27.500C23.500 29.500 22.500 30.500 20.500 30.500H11.500C9.500 30.500 8.500 29.500 8.500 27.500V16Q8.500 14.500 9 13.500Z',
      '#7fcdee',
    ) +
    rect(12, 1.5, 8, 5.5, '#2f74c0', 1.5) +
    rect(8.5, 16.5, 15, 8.5, '#2f74c0') +
    path('M16 17.500C18 20 19 21 19 22A3 2.500 0 0 1 13 22C13 21 14 20 16 17.500Z', '#ffffff') +
    line('M11.500 12.500Q12 11.500 13 11M11 27.500V28', '#ffffff', 1.6, 'opacity=".9"'),
  'instant-noodles':
    path('M6 10H26L23.500 29H8.500Z', '#e8492f') +
    path('M20 10H26L23.500 29H19Z', '#b53321') +
    rect(5, 7, 22, 4, '#fff8e9', 1.6) +
    oval(15, 19.5, 5.5, 5, '#ffc53a') +
    line('M11.500 19Q13.500 17 15 19T18.500 19M12 21.500Q14 19.500 15.500 21.500T18 21.500', '#b8741a', 1.2),
  'rice-cake':
    rect(4, 15, 24, 11, '#e8c8cf', 3) +
    rect(4, 12, 24, 11, '#fff4f0', 3) +
    [
      [10, 17],
      [16, 15.5],
      [22, 17.5],
    ]
      .map(([x, y]) => oval(x!, y!, 1.9, 1.6, '#c8423a'))
      .join('') +
    line('M7 14.500H14', '#ffffff', 1.2),
  tangyuan: bowl(
    '#a0405a',
    oval(16, 14, 11, 4.6, '#f6dfc4') +
      [
        [11, 12.5],
        [17, 11.5],
        [21.5, 13.5],
        [14.5, 15],
      ]
        .map(([x, y]) => oval(x!, y!, 3, 2.6, '#ffffff') + oval(x! - 0.9, y! - 0.9, 0.9, 0.6, '#ffd9e0'))
        .join(''),
  ),
  'rice-wine':
    path('M10 12C4 16 5 29 10 29H22C27 29 28 16 22 12Z', '#8a4a2c') +
    path('M19 12H22C28 16 27 29 22 29H18C22 25 22 17 19 12Z', '#6b3420') +
    rect(11, 7, 10, 6, '#c8423a', 2) +
    rect(10, 4.5, 12, 4, '#e8604a', 2) +
    rect(11, 17, 9, 8, '#ffc53a', 1) +
    line('M13 19.500H18M15.500 18V24', '#8a4a2c', 1.2),
  pickles:
    rect(8, 9, 16, 20, '#a8d8c0', 4) +
    rect(9.5, 13, 13, 14.5, '#8fbf5a', 3) +
    [
      [13, 17],
      [18, 20],
      [13.5, 23.5],
    ]
      .map(([x, y]) => oval(x!, y!, 2.5, 1.8, '#5f8f3a'))
      .join('') +
    rect(7, 5, 18, 5, '#c8603a', 1.8) +
    rect(10, 12, 2, 12, '#ffffff', 1, 'opacity=".6"'),
  'dried-meat': g(
    16,
    16,
    path('M-5-12C2-14 8-8 6 0S2 14-3 12S-10-8-5-12Z', '#a0402f') +
      path('M-3-9C2-10 5-6 4 0S1 10-2 9S-7-7-3-9Z', '#c8604a') +
      line('M-2-6Q2-2 0 6', '#ffd9c0', 1.8) +
      line('M-5-12V-15', '#d9a86c', 1.5),
    20,
  ),
};
