import { archive, tableName } from './check';
import type { Field, Folder, Message, Schema } from './read';

const typeOfScalar: Record<string, string> = {
  int32: 'number',
  sint32: 'number',
  int64: 'number',
  double: 'number',
  bool: 'boolean',
  string: 'string',
};

/** Rows of tables end in "Row", because the shorter name is often that of a feature's own class. */
function typeName({ name, folder }: Message): string {
  if (name === archive) return 'Archive';
  return folder === 'tables' ? `${tableName(name).replace(/^./, (letter) => letter.toUpperCase())}Row` : name;
}

/** The text of a declaration file with every record and the lists by which they are found. */
export function writeTypes({ messages }: Schema): string {
  const typeOf = new Map(messages.map((message) => [message.name, typeName(message)]));
  const byCommand = (folder: Folder) =>
    messages.filter((message) => message.folder === folder).map(({ name }) => `  ${name.slice(1)}: ${name};`);
  const decoded = messages.filter(({ folder }) => folder !== 'requests');
  return [
    ...messages.map((message) => declare(message, typeOf)),
    list('Bodies that the client sends, by command number.', 'Requests', byCommand('requests')),
    list('Bodies that the server sends, asked or unasked, by command number.', 'Replies', byCommand('replies')),
    list(
      'What the client reads, by the name of its decoder.',
      'Decoded',
      decoded.map(({ name }) => `  ${name}: ${typeOf.get(name)};`),
    ),
  ].join('\n');
}

const list = (comment: string, name: string, lines: string[]) =>
  `/** ${comment} */\nexport interface ${name} {\n${lines.join('\n')}\n}\n`;

function declare(message: Message, typeOf: Map<string, string>): string {
  const fields = message.fields.map(
    (field) => `${doc(field.comment, '  ')}  ${declareField(field, message.folder, typeOf)}`,
  );
  return `${doc(message.comment, '')}export interface ${typeName(message)} {\n${fields.join('\n')}\n}\n`;
}

function declareField({ name, type, repeated }: Field, folder: Folder, typeOf: Map<string, string>): string {
  // A flag that a request lacks is filled in as the number 0.
  const scalar = folder === 'requests' && type === 'bool' ? 'boolean | 0' : typeOfScalar[type];
  if (scalar) return `${name}: ${scalar}${repeated ? '[]' : ''};`;
  return repeated ? `${name}: ${typeOf.get(type)}[];` : `${name}?: ${typeOf.get(type)};`;
}

const doc = (comment: string | null, indent: string) =>
  comment ? `${indent}/** ${comment.replaceAll('\n', ' ').replaceAll('*/', '* /')} */\n` : '';
