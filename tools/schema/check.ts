/*
 * Checks a schema that has been read and returns its problems as lines of text; an empty list
 * means that no rule is broken. Messages are checked for names, numbers and field types, files for
 * missing and needless imports, the archive for missing tables, and the imports for rings. The
 * checks share a map from message name to file, because the folder in that path decides where a
 * type may be used.
 */
import type { Field, Folder, Message, Schema, SchemaFile } from './read';

const messageScalars = ['int32', 'int64', 'bool', 'double', 'string'];

/** Types that a field may have beside records. */
const scalars: Record<Folder, string[]> = {
  records: messageScalars,
  replies: messageScalars,
  requests: ['int32', 'int64', 'bool', 'string'],
  tables: ['sint32', 'string', 'double', 'int64'],
};

/**
 * Records must not look like replies or requests: `Skill` passes, while `S1` and `C2x` are refused
 * for their letter and digit.
 */
const names: Record<Folder, RegExp> = {
  records: /^(?![SC]\d)[A-Za-z]\w*$/,
  replies: /^S\d+$/,
  requests: /^C\d+$/,
  tables: /^([a-z][a-z0-9_]*|allConfig)$/,
};

/**
 * The message that lists all tables. It is exempt from the numbering rule, and its fields follow a
 * rule of their own in `isAllowed`.
 */
export const archive = 'allConfig';

/** `hero_config` → `heroConfig`, the name under which the game looks the table up. */
export const tableName = (message: string) => message.replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase());

/** Every broken rule of the schema's README, as lines that say what to mend. */
export function problemsIn(schema: Schema): string[] {
  const fileOf = new Map(schema.messages.map((message) => [message.name, message.file]));
  return [
    ...schema.messages.flatMap((message) => problemsInMessage(message, fileOf)),
    ...schema.files.flatMap((file) => problemsInImports(file, schema.messages, fileOf)),
    ...problemsInArchive(schema.messages),
    ...importRings(schema.files),
  ];
}

function problemsInMessage(message: Message, fileOf: Map<string, string>): string[] {
  const at = `${message.file}: ${message.name}`;
  // Numbers must run 1, 2, 3 in the order of the fields: the second field with number 3 is
  // reported. The archive may have gaps.
  const problems = message.fields.flatMap((field, index) => [
    ...(message.name === archive || field.number === index + 1
      ? []
      : [`${at}.${field.name} has number ${field.number}, but stands at ${index + 1}`]),
    ...(isAllowed(message, field, fileOf)
      ? []
      : [`${at}.${field.name} can't be ${field.repeated ? 'repeated ' : ''}${field.type}`]),
  ]);
  if (!names[message.folder].test(message.name)) problems.push(`${at} is no name for ${message.folder}/`);
  return problems;
}

function isAllowed({ name, folder }: Message, { type, repeated }: Field, fileOf: Map<string, string>): boolean {
  // The archive holds nothing but repeated messages from `tables/`.
  if (name === archive) return repeated && fileOf.get(type)?.startsWith('tables/') === true;
  // A single scalar of the folder's list passes. Repeated ones pass in records and replies only,
  // and not for bool or double: `repeated int32` is fine in `S1` but not in `C1`.
  if (scalars[folder].includes(type))
    return !repeated || (folder !== 'tables' && folder !== 'requests' && type !== 'bool' && type !== 'double');
  // Whatever is no scalar must be a message from `records/`. An unknown type has no file, so it
  // fails here as well.
  return (folder === 'records' || folder === 'replies') && fileOf.get(type)?.startsWith('records/') === true;
}

function problemsInImports({ path, imports }: SchemaFile, messages: Message[], fileOf: Map<string, string>): string[] {
  const types = messages
    .filter((message) => message.file === path)
    .flatMap((message) => message.fields.map((field) => field.type));
  // Scalars and unknown types have no file and drop out, as do types from the same file, which
  // need no import.
  const needed = new Set(types.map((type) => fileOf.get(type)).filter((file) => file !== undefined && file !== path));
  return [
    ...[...needed].filter((file) => !imports.includes(file!)).map((file) => `${path}: add import "${file}";`),
    ...imports.filter((file) => !needed.has(file)).map((file) => `${path}: drop import "${file}";`),
  ];
}

function problemsInArchive(messages: Message[]): string[] {
  // Without an archive the list is empty, so every table is reported and the proposed number is 1.
  const tables = messages.find((message) => message.name === archive)?.fields ?? [];
  const listed = new Map(tables.map((field) => [field.type, field.name]));
  // One above the highest number in use, without filling gaps: after 1, 2 and 5 comes 6.
  const next = Math.max(0, ...tables.map((field) => field.number)) + 1;
  // A table counts as listed only under its `tableName`, so one that stands there under another
  // name is reported too.
  return messages
    .filter(({ folder, name }) => folder === 'tables' && name !== archive && listed.get(name) !== tableName(name))
    .map(({ name }) => `tables/archive.proto: add repeated ${name} ${tableName(name)} = ${next};`);
}

/** Other readers of these files refuse imports that lead back to their own file. */
function importRings(files: SchemaFile[]): string[] {
  const importsOf = new Map(files.map(({ path, imports }) => [path, imports]));
  // `seen` is shared by the whole search from one file, so it ends even in a ring that misses the
  // goal. If c imports a, and a and b import each other, a and b are named but c is not, as
  // nothing leads back to it.
  const reaches = (from: string, goal: string, seen = new Set<string>()): boolean =>
    (importsOf.get(from) ?? []).some((next) => {
      if (next === goal) return true;
      if (seen.has(next)) return false;
      seen.add(next);
      return reaches(next, goal, seen);
    });
  return files
    .filter(({ path }) => reaches(path, path))
    .map(({ path }) => `${path}: its imports lead back to itself; move the shared records to a file of their own`);
}
