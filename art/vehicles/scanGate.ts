import { light, line, oval, path, rect } from '../gen/svg';

const [TOP, SIDE] = [-150, 66];

/** Returns the parts of a gate that scans parcels which people carry through it. Its feet stand at 0, 0. */
export const scanGate = (color: string, shade: string) => ({
  frame:
    oval(0, 2, 74, 12, '#3b2a6b', 'opacity=".2"') +
    rect(-SIDE, TOP, 2 * SIDE, 26, color, 10) +
    rect(-SIDE, TOP, 2 * SIDE, 9, light(color, 0.55), 6) +
    rect(-SIDE, TOP + 18, 18, 132, color, 5) +
    rect(SIDE - 18, TOP + 18, 18, 132, shade, 5),
  ready: oval(0, TOP + 13, 9, 9, '#7dff9a') + oval(0, TOP + 13, 15, 15, '#7dff9a', 'opacity=".3"'),
  broken: oval(0, TOP + 13, 9, 9, '#ff5a4a') + oval(0, TOP + 13, 15, 15, '#ff5a4a', 'opacity=".3"'),
  curtain: path(`M-40 ${TOP + 26}H40L46 -2H-46Z`, '#8affc0', 'opacity=".32"'),
  beam: line('M-47 0H47', '#3fe08a', 6, 'opacity=".9"') + line('M-47 0H47', '#eafff2', 2.4),
  spark: path('M-6-26l18-4l-8 16h14l-30 34l8-24h-14Z', '#ffe066'),
});

export const scanGates = { scanGate1: ['#3f9a94', '#2f7d78'], scanGate2: ['#4a86d0', '#2f64a8'], scanGate3: ['#8a6ad0', '#6a4ab0'] } as const;
