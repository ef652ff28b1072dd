import type { Field, Message, Schema } from './read';

const defaults: Record<string, string> = { string: "''", bool: 'false' };
const isScalar = (type: string) => /^(s?int32|int64|double|bool|string)$/.test(type);

/** The text of a module with what the client needs: it reads replies, records and tables, and writes requests. */
export function writeCoders({ messages }: Schema): string {
  const readers = messages.filter(({ folder }) => folder !== 'requests');
  const writers = messages.filter(({ folder }) => folder === 'requests');
  return [
    "import { bool, done, double, int32, int64, list, nested, sint32, skip, string } from '../../src/schema/wire';\n",
    ...readers.map(writeReader),
    ...writers.map(writeWriter),
    `export const coders = { ${messages.map(({ name }) => name).join(', ')} };\n`,
  ].join('\n');
}

/** With more fields, the browser's compiler needs seconds for a function with a variable for each. */
const MOST_VARIABLES = 200;

/** For the archive of design tables, which is a record with hundreds of lists. */
function writeListsReader({ name, fields }: Message): string {
  return `function ${name}(r, end) {
  const record = { ${fields.map((field) => `${field.name}: []`).join(', ')} };
  while (r.pos < end) {
    const tag = r.readVarint();
    switch (tag >>> 3) {
${fields.map((field) => `      case ${field.number}: record.${field.name}.push(nested(r, ${field.type})); break;`).join('\n')}
      default: skip(r, tag);
    }
  }
  done(r, end);
  return record;
}
`;
}

/** Fields gather in variables, and the record is made in one go: it gets its final shape at once. */
function writeReader(message: Message): string {
  const { name, fields } = message;
  if (fields.length > MOST_VARIABLES) return writeListsReader(message);
  const always = fields.filter(({ type, repeated }) => repeated || isScalar(type));
  const singles = fields.filter((field) => !always.includes(field));
  const literal = `{ ${always.map((field) => `${field.name}: v${field.number}`).join(', ')} }`;
  const variables = fields.map((field) =>
    singles.includes(field) ? variable(field) : `${variable(field)} = ${startOf(field)}`,
  );
  return `function ${name}(r, end) {
  ${variables.length ? `let ${variables.join(', ')};` : ''}
  while (r.pos < end) {
    const tag = r.readVarint();
    switch (tag >>> 3) {
${fields.map((field) => `      case ${field.number}: ${readField(field)}; break;`).join('\n')}
      default: skip(r, tag);
    }
  }
  done(r, end);
${singles.length === 0 ? `  return ${literal};` : returnWithSingles(literal, singles)}
}
`;
}

function returnWithSingles(literal: string, singles: Field[]): string {
  const lines = singles.map((field) => `  if (${variable(field)}) record.${field.name} = ${variable(field)};`);
  return [`  const record = ${literal};`, ...lines, '  return record;'].join('\n');
}

const variable = ({ number }: Field) => `v${number}`;
const startOf = ({ type, repeated }: Field) => (repeated ? '[]' : (defaults[type] ?? '0'));

function readField(field: Field): string {
  const { type, repeated } = field;
  const value = isScalar(type) ? `${type}(r)` : `nested(r, ${type})`;
  if (!repeated) return `${variable(field)} = ${value}`;
  return type === 'int32' || type === 'int64'
    ? `list(r, tag, ${variable(field)}, ${type})`
    : `${variable(field)}.push(${value})`;
}

/** Fields that a request lacks are added to it, too, because the handler of its reply reads them. */
function writeWriter({ name, fields }: Message): string {
  return `function ${name}(m, w) {\n${fields.map(writeField).join('\n')}\n}\n`;
}

const writers: Record<string, string> = {
  int32: 'writeVarintField',
  int64: 'writeVarintField',
  bool: 'writeBooleanField',
  string: 'writeStringField',
};

const writeField = ({ name, number, type }: Field) =>
  `  w.${writers[type]}(${number}, m.${name} ||= ${type === 'string' ? "''" : '0'});`;
