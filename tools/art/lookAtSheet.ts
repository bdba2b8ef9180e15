import { mkdirSync } from 'node:fs';
import sharp from 'sharp';
import { assetFolder } from '../assetOutput';

// Shows sheets on the green of the fields, in shots/: npx tsx tools/art/lookAtSheet.ts game-phone crops
mkdirSync('shots', { recursive: true });
for (const name of process.argv.slice(2)) {
  const file = `shots/${name.replaceAll('/', '-')}.png`;
  await sharp(`${assetFolder}sheets/${name}.webp`)
    .flatten({ background: '#b9dc9c' })
    .resize({ width: 1600, withoutEnlargement: true })
    .png()
    .toFile(file);
  console.log(file);
}
