import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import protobuf from 'protobufjs';

const SOURCES = fileURLToPath(new URL('../protocol/', import.meta.url));
const TARGET_FOLDER = fileURLToPath(new URL('../build/protocol/', import.meta.url));
const TARGET = `${TARGET_FOLDER}messages.ts`;

const TYPES: Record<string, string> = {
  int32: 'number',
  int64: 'number',
  float: 'number',
  bool: 'boolean',
  string: 'string',
};
const LETTERS: Record<string, string> = { int32: 'i', int64: 'l', float: 'f', bool: 'b', string: 's' };

/** Reads protocol/*.proto as the codec library's own tree. */
export function readSchema(): protobuf.Root {
  const root = new protobuf.Root();
  for (const file of protoFiles()) {
    Object.assign(protobuf.parse, { filename: file });
    const text = readFileSync(SOURCES + file, 'utf8');
    // The one extension only names the option that carries the ids, and its target is not part of our tree.
    protobuf.parse(text.replace(/^extend [^}]*}/m, ''), root, { keepCase: true, alternateCommentMode: true });
  }
  root.resolveAll();
  return root;
}

/** Writes the types, ids and descriptors of all messages to build/protocol, unless they are up to date. */
export async function buildProtocol(): Promise<boolean> {
  const hash = createHash('sha1').update(readFileSync(fileURLToPath(import.meta.url)));
  for (const file of protoFiles()) hash.update(file).update(readFileSync(SOURCES + file));
  const mark = `// Made from protocol/*.proto by tools/protocol.ts. ${hash.digest('hex').slice(0, 12)}\n`;
  if (existsSync(TARGET) && readFileSync(TARGET, 'utf8').startsWith(mark)) return false;

  mkdirSync(TARGET_FOLDER, { recursive: true });
  const draft = `${TARGET}.${process.pid}`;
  writeFileSync(draft, mark + generate(readSchema()));
  renameSync(draft, TARGET);
  return true;
}

const protoFiles = () =>
  readdirSync(SOURCES)
    .filter((file) => file.endsWith('.proto'))
    .sort();

function generate(root: protobuf.Root): string {
  const com = root.lookup('com') as protobuf.Namespace;
  const packages = [
    com,
    ...com.nestedArray.filter((item) => item.constructor === protobuf.Namespace),
  ] as protobuf.Namespace[];
  const typesOf = (home: protobuf.Namespace) => home.nestedArray.filter((item) => item instanceof protobuf.Type);
  const all = packages.flatMap(typesOf);
  const uses = new Map<string, number>();
  for (const type of all) uses.set(type.name, (uses.get(type.name) ?? 0) + 1);
  /** Names that several packages use stand in a namespace of their package. */
  const isShared = (type: protobuf.Type) => uses.get(type.name)! > 1;
  const nameOf = (type: protobuf.Type) => (isShared(type) ? `${type.parent!.name}.${type.name}` : type.name);

  const ids = readIds(all, root.lookupEnum('com.message.MsgEnum.MsgCode').values);
  const sent = all.filter((type) => type.name in ids).map((type) => type.name);
  const shared = packages.filter((home) => typesOf(home).some(isShared));
  const enums = [root.lookupEnum('com.RED_BOT'), root.lookupEnum('com.userInfo.InfoType')];

  return [
    `import { type MessageClass, messageClasses } from '../../protocol/codec';`,
    ...all.filter((type) => !isShared(type)).map((type) => declare(type, nameOf)),
    ...shared.map((home) => {
      const types = typesOf(home).filter(isShared);
      return `export declare namespace ${home.name} {\n${types.map((type) => declare(type, nameOf)).join('\n')}\n}`;
    }),
    `/** The messages that are sent on their own, by name. */`,
    `export interface Messages {\n${sent.map((name) => `  ${name}: ${name};`).join('\n')}\n}`,
    `/** The number of each message in its frame. */`,
    `export const MessageID = ${JSON.stringify(ids, null, 2)} as const;`,
    ...enums.map((item) => `export enum ${item.name} ${JSON.stringify(item.values, null, 2).replaceAll(':', ' =')}`),
    `const packages = {`,
    ...packages.map((home) => `  ${home.name}: \`\n${typesOf(home).map(describe).join('\n')}\`,`),
    `};`,
    `/** The message types by name. */`,
    `export const messages = messageClasses(packages) as { [N in keyof Messages]: MessageClass<Messages[N]> };`,
    `export const {\n  ${sent.join(',\n  ')},\n} = messages;`,
    '',
  ].join('\n');
}

/** The numbers beside the messages, and those that no message bears, in ascending order. */
function readIds(types: protobuf.Type[], bare: Record<string, number>): Record<string, number> {
  const ids = new Map<number, string>();
  const add = (name: string, id: number) => {
    if (ids.has(id)) throw new Error(`${name} and ${ids.get(id)} both have the id ${id}`);
    if (id < 0 || id > 0xffff) throw new Error(`The id of ${name} does not fit its frame: ${id}`);
    ids.set(id, name);
  };
  for (const [name, id] of Object.entries(bare)) add(name, id);
  for (const type of types) if (type.options?.['(id)'] !== undefined) add(type.name, type.options['(id)']);
  for (const [id, name] of ids) {
    if (name.startsWith('C_') && ids.get(id + 1) !== name.replace('C_', 'S_')) {
      throw new Error(`The reply of ${name} must have the id ${id + 1}`);
    }
  }
  return Object.fromEntries([...ids].sort(([a], [b]) => a - b).map(([id, name]) => [name, id]));
}

function declare(type: protobuf.Type, nameOf: (type: protobuf.Type) => string): string {
  const fields = type.fieldsArray.map((field) => {
    const record = field.resolvedType as protobuf.Type | null;
    const value = record ? nameOf(record) : TYPES[field.type];
    const note = field.comment ? `  /** ${field.comment} */\n` : '';
    if (field instanceof protobuf.MapField) return `${note}  ${field.name}: Map<${TYPES[field.keyType]}, ${value}>;`;
    return `${note}  ${field.name}${record && !field.repeated ? '?' : ''}: ${value}${field.repeated ? '[]' : ''};`;
  });
  const note = type.comment ? `/** ${type.comment.replaceAll('\n', ' ')} */\n` : '';
  return `${note}export interface ${type.name} {${fields.length ? `\n${fields.join('\n')}\n` : ''}}`;
}

/** One line that the codec reads: see `messageClasses`. */
function describe(type: protobuf.Type): string {
  const fields = [...type.fieldsArray]
    .sort((a, b) => a.id - b.id)
    .map((field) => {
      const record = field.resolvedType;
      const home = record && record.parent !== type.parent ? `${record.parent!.name}.` : '';
      const value = record ? home + record.name : LETTERS[field.type];
      if (!value) throw new Error(`${type.name}.${field.name}: the codec knows no ${field.type}`);
      const form = field instanceof protobuf.MapField ? `${LETTERS[field.keyType]}>` : field.repeated ? '*' : '';
      return ` ${field.name}:${field.id}${form}${value}${field.options?.debug_redact ? '!' : ''}`;
    });
  return type.name + fields.join('');
}
