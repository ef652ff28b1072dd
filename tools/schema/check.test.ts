/*
 * Checks that each broken rule of the schema is named in words that tell what to mend. Every case
 * gives small proto files as text, which run through the real reader and then `problemsIn`, so
 * nothing is read from disk.
 */
import { expect, test } from 'vitest';
import { problemsIn } from './check';
import { readSchema } from './read';

const head = 'syntax = "proto3"; package game;';

/**
 * Puts the common head before each text, so a case holds only what breaks its rule. The path
 * matters as well: its folder decides which rules apply.
 */
function problems(texts: Record<string, string>): string[] {
  return problemsIn(
    readSchema(Object.fromEntries(Object.entries(texts).map(([path, text]) => [path, `${head}${text}`]))),
  );
}

test.each([
  ['a gap in the numbers', { 'replies/a.proto': 'message S1 { int32 a = 2; }' }, 'S1.a has number 2, but stands at 1'],
  ['a zigzag number in a message', { 'replies/a.proto': 'message S1 { sint32 a = 1; }' }, "S1.a can't be sint32"],
  [
    'a list in a request',
    { 'requests/a.proto': 'message C1 { repeated int32 a = 1; }' },
    "C1.a can't be repeated int32",
  ],
  ['an unknown record', { 'replies/a.proto': 'message S1 { Hero a = 1; }' }, "S1.a can't be Hero"],
  ['a reply among the requests', { 'requests/a.proto': 'message S1 {}' }, 'S1 is no name for requests/'],
  [
    'a missing import',
    { 'records/a.proto': 'message A {}', 'replies/b.proto': 'message S1 { A a = 1; }' },
    'replies/b.proto: add import "records/a.proto";',
  ],
  [
    'a table that the archive lacks',
    { 'tables/a.proto': 'message hero_config { sint32 id = 1; }' },
    'tables/archive.proto: add repeated hero_config heroConfig = 1;',
  ],
  [
    'records that import each other',
    {
      'records/a.proto': 'import "records/b.proto"; message A { B b = 1; }',
      'records/b.proto': 'import "records/a.proto"; message B { C c = 1; }  message D {}',
      'records/c.proto': 'message C {}',
    },
    'records/a.proto: its imports lead back to itself',
  ],
])('%s is named', (_, texts, problem) => {
  // Looks for the expected line among all problems, since one case can break several rules. In the
  // last one, `records/b.proto` also lacks an import and has a needless one.
  expect(problems(texts).join('\n')).toContain(problem);
});
