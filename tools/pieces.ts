import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const PAGE = `${root}docs/pieces.md`;
/** Characters in a line, at most: longer ones can't be taken in at a glance. */
const LONG = 110;
const LIST = '## All pieces\n';

/** The parts of the list, by the word after `@piece`. */
const parts: Readonly<Record<string, string>> = {
  work: 'Work for pay',
  stage: 'Games on a stage',
  screens: 'Screens and their parts',
  home: 'Homes and building',
  street: 'In the street',
  stories: 'Stories, tasks and festivals',
  drawing: 'Pictures',
};

interface Found {
  part: string;
  line: string;
}

const words = 'export|default|declare|abstract|static|readonly|protected|override|async|get|const|function|class|interface|type';
const marked = new RegExp(String.raw`/\*\*((?:(?!\*/)[\s\S])*?)@piece (\w+)\s*\*/\s*(?:(?:${words}) )*(\w+)`, 'g');

/** Returns the first sentence. If it is too long, it ends at its colon. */
function inShort(text: string): string {
  const first = /^.*?[^.]\.(?= |$)/.exec(text)?.[0] ?? text;
  return first.length > LONG ? first.replace(/: .*/, '.') : first;
}

function piecesIn(file: string): Found[] {
  const home = file.replace(/^src\//, '').replace(/\.ts$/, '');
  return [...readFileSync(root + file, 'utf8').matchAll(marked)].map(([, comment = '', part = '', name = '']) => {
    const text = comment.replace(/\s*\n\s*\* ?/g, ' ').trim();
    const isWhole = home.toLowerCase().endsWith(`/${name.toLowerCase()}`);
    if (!(part in parts)) throw new Error(`${file}: @piece ${part} is none of ${Object.keys(parts).join(', ')}`);
    return { part, line: `- \`${home}\`${isWhole ? '' : ` \`${name}\``}: ${inShort(text)}` };
  });
}

/** Returns the page with a line for each comment that says `@piece`: its first sentence. */
export function pageOfPieces(): string {
  const files = ['src', 'content', 'art'].flatMap((folder) =>
    readdirSync(root + folder, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file.replaceAll('\\', '/')}`),
  );
  const found = files
    .filter((file) => file.endsWith('.ts'))
    .sort()
    .flatMap(piecesIn);
  const lists = Object.entries(parts).map(([part, title]) => {
    const lines = found.filter((one) => one.part === part).map(({ line }) => line);
    return `### ${title}\n\n${lines.join('\n')}\n`;
  });
  const page = readFileSync(PAGE, 'utf8');
  return `${page.slice(0, page.indexOf(LIST))}${LIST}\n${lists.join('\n')}`;
}

// `npm run pieces` writes the list anew.
if (process.argv[1] === fileURLToPath(import.meta.url)) writeFileSync(PAGE, pageOfPieces());
