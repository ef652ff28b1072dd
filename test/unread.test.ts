import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

/** Names that nothing in this repo reads, but others do, so they stay. Any other name goes with its last reader. */
const READ_BY_OTHERS = [
  // PixiJS.
  'extension',
  // Numbers that came with the game: servers and design tables use them, and no other may take them.
  ...['HERO_LVCOUNT', 'HERO_REFINE', 'SHIUIT_HEROREN', 'CAPTIVE_COUNT', 'COST_INGON', 'EQUIPNUM', 'EQUIP_ADD'],
  ...['KAIGONGFULI', 'SDK_ACTIVITY_QQ', 'CONTINUOUS_YN', 'INVESTMENTGIFT', 'ADD_SELECTSERVICE', 'SET_BACK'],
  ...['GUID1015', 'GUID1021', 'GUID1036', 'GUID1037', 'MPGFZATTACKSAVE'],
  // Methods that came with the game. Some are called from consoles; the others serve no screen that there is now.
  ...['showAdTips', 'downloadFile', 'yeQianActivIsCanOpen', 'backInNow', 'BitmapFont'],
  ...['getHJBuff', 'isPvp', 'getHeroByBuffType', 'testByJsonCall', 'getPosHeroIndex', 'setInitCallBack'],
  ...['getHeroMaxSatr', 'getDeviation', 'getTalentData', 'getSatrPropNum', 'rulePropJudge'],
  ...['getDressArtifactRed', 'getDressArtifact', 'SetUserHeroList'],
  ...['getSkillIdArr', 'batchRePlan', 'getCurrConfig'],
  ...['nowTaskType', 'getDailyByCon'],
];

const files = ['src', 'standin', 'layouts', 'test', 'tools']
  .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`))
  .map((file) => file.replaceAll('\\', '/'))
  .filter((file) => /\.(ts|mjs|proto)$/.test(file) && file !== 'test/unread.test.ts');
const withoutComments = (code: string) => code.replace(/\/\*[\s\S]*?\*\/|(?<!:)\/\/.*$/gm, '');
const sources = new Map(files.map((file) => [file, withoutComments(readFileSync(file, 'utf8'))]));

/** How often each name is written. Texts count, because services and views are asked for by name. */
const written = new Map<string, number>();
/** Beginnings of names that are put together, such as `ITEM_KIND${type}`. */
const beginnings = new Set<string>();
for (const code of sources.values()) {
  for (const [name] of code.matchAll(/[A-Za-z_]\w*/g)) written.set(name, (written.get(name) ?? 0) + 1);
  for (const [, beginning] of code.matchAll(/([A-Za-z_]\w{2,})\$\{/g)) beginnings.add(beginning!);
}

/** Whether code may read a name without writing it whole, as in `family(this, 'x_tick')` for `x_tick1`. */
const isPutTogether = (name: string) =>
  (/\d$/.test(name) && written.has(name.replace(/\d+$/, ''))) ||
  [...name].some((_, length) => beginnings.has(name.slice(0, length)));

const MEMBER =
  /^ {2}(?:(?:static|override|protected|readonly|declare|async|public|abstract|get|set) )*([A-Za-z_]\w*)[!?]?(?:<[^>]*>)?(?:\(|:| =|;)/gm;
const EXPORT = /^export (?:abstract |async )*(?:const|let|function|class|interface|type) (\w+)/gm;

test('every member and every export has a reader', () => {
  const unread = [...sources]
    .filter(([file]) => file.startsWith('src/') && !/\.(test\.ts|proto)$/.test(file))
    .flatMap(([file, code]) =>
      [...code.matchAll(MEMBER), ...code.matchAll(EXPORT)].map(([, name]) => ({ file, name: name! })),
    )
    .filter(({ name }) => written.get(name) === 1 && !isPutTogether(name));
  expect(
    unread.filter(({ name }) => !READ_BY_OTHERS.includes(name)).map(({ file, name }) => `${file} > ${name}: delete it`),
  ).toEqual([]);
  const gone = READ_BY_OTHERS.filter((name) => !unread.some((it) => it.name === name));
  expect(gone.map((name) => `${name} is read, or gone: take it off the list`)).toEqual([]);
});
