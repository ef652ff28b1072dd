/*
 * Reads the sources under src as text and checks three conventions with patterns: which folder may
 * import from which, what shared pieces may import, and what the short names of services are. The
 * file list is made once, relative to the working directory, so the tests have to start from the
 * project's root. Each test gathers all offenders and expects none, so one failure shows them all.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

/** From the top of the README's table down: each may import from those above it. */
const FLOORS = ['engine', 'schema', 'core', 'ui', 'login', 'game', 'game2'];
/** Floors that load before the decoders of the records, so that they may import the records' types only. */
const BEFORE_RECORDS = new Set(['engine', 'core', 'ui', 'login']);

const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .map((file) => file.replaceAll('\\', '/'))
  .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'));

/**
 * Only relative paths count, and only a leading "import type" or "export type" makes isType true,
 * not a "type" inside the braces. The '..' takes off the file's own name: '../core/hooks.ts' in
 * ui/LoadUi.ts becomes src, core, hooks.ts.
 */
const importsOf = (file: string) =>
  [...readFileSync(join('src', file), 'utf8').matchAll(/^(?:import|export) (type )?[^;]*?from '(\.[^']+)'/gm)].map(
    ([, type, path]) => ({
      isType: Boolean(type),
      to: join('src', file, '..', path!).replaceAll('\\', '/').split('/'),
    }),
  );

test('every folder imports only from those above it', () => {
  const wrong = files.flatMap((file) => {
    const floor = file.split('/')[0]!;
    return importsOf(file)
      .filter(({ to }) => to[0] === 'src' && to[2])
      .filter(({ to, isType }) => {
        const records = to[1] === 'schema' && BEFORE_RECORDS.has(floor);
        // For the early floors an import from schema must be of types, whatever the order says.
        // Otherwise positions decide: core (2) importing ui (3) is wrong, ui importing core is
        // fine. Folders that FLOORS doesn't list pass.
        return records ? !isType : FLOORS.indexOf(to[1]!) > FLOORS.indexOf(floor) && FLOORS.includes(floor);
      })
      .map(({ to }) => `${file} > ${to.slice(1).join('/')}: reach it by name (getInstance), or have it handed in`);
  });
  expect(wrong).toEqual([]);
});

/** The folders with awards and costs. Of all features, the shared pieces may import only these. */
const ITEMS = ['items', 'icon', 'gains'];

test('what many features share imports no feature', () => {
  const wrong = files
    .filter((file) => file.startsWith('game/common/'))
    .flatMap((file) =>
      importsOf(file)
        .filter(({ isType, to: [, floor, area, folder] }) => {
          // The parts after src are matched by position: src/game/bag/gains/X.ts gives floor game,
          // area bag and folder gains, which ITEMS allows.
          const isFeature = (floor === 'game' && area !== 'common') || floor === 'game2';
          return !isType && isFeature && !(area === 'bag' && ITEMS.includes(folder!));
        })
        .map(({ to }) => `${file} > ${to.slice(1).join('/')}: reach it by name (getInstance), or have it handed in`),
    );
  expect(wrong).toEqual([]);
});

/**
 * Matches a whole line such as: const heroes = () => getInstance('HeroService');
 */
const SHORT_NAME = /^(?:export )?const (\w+) = \(\)[^=]* => (?:getInstance2?|getGameObj)\('(\w+)'\)!?;$/gm;

test('a service has the same short name in all files', () => {
  const names = new Map<string, string>();
  const wrong = files.flatMap((file) =>
    [...readFileSync(join('src', file), 'utf8').matchAll(SHORT_NAME)].flatMap(([, name = '', service = '']) => {
      // The first file read settles the name of a service, and later files are measured against
      // it.
      const known = names.get(service) ?? name;
      names.set(service, known);
      return known === name ? [] : `${file}: ${service} is ${known}() elsewhere, and not ${name}()`;
    }),
  );
  expect(wrong).toEqual([]);
});
