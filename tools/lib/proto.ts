/**
 * Makes the message classes (src/net/proto/messages.js) and their types (messages.d.ts) out of the .proto files.
 * The codec's own generator writes the encoders and decoders, so that nothing is evaluated at run time.
 */
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Field, Namespace, Root, Type } from 'protobufjs';
import type { Plugin } from 'vite';
import { readJson, writeAtomically } from './files.ts';
import { type Sources, withLastGood } from './lastGood.ts';

const SOURCE_FOLDER = fileURLToPath(new URL('../../src/', import.meta.url));
const PROTO_FOLDER = `${SOURCE_FOLDER}net/proto/`;
const MADE_BY = fileURLToPath(import.meta.url);
const LAST_GOOD = fileURLToPath(new URL('../../.cache/messages.json', import.meta.url));

/** The text of each .proto file, by its path. */
export const readProtoFiles = (): Sources =>
  Object.fromEntries(
    readdirSync(SOURCE_FOLDER, { recursive: true, encoding: 'utf8' })
      .filter((name) => name.endsWith('.proto'))
      .sort()
      .map((name) => [`src/${name}`, readFileSync(SOURCE_FOLDER + name, 'utf8')]),
  );

/**
 * Returns the broken files, each with its fault; the last version of them that compiled is used. Does nothing, quickly,
 * while neither a .proto file nor this file has changed.
 */
export async function buildMessages(): Promise<string[]> {
  const current = readProtoFiles();
  const headOf = (sources: Sources) => {
    const hash = createHash('md5').update(readFileSync(MADE_BY)).update(JSON.stringify(sources)).digest('hex');
    return `// Made from the .proto files below src/: ${hash}\n`;
  };
  const [code, types] = ['messages.js', 'messages.d.ts'].map((name) => PROTO_FOLDER + name) as [string, string];
  const isWritten = (head: string) =>
    [code, types].every((file) => existsSync(file) && readFileSync(file, 'utf8').startsWith(head));
  if (isWritten(headOf(current))) return [];

  const { default: protobuf } = await import('protobufjs');
  const parse = (sources: Sources) => {
    const root = new protobuf.Root();
    for (const text of Object.values(sources))
      protobuf.parse(text, root, { keepCase: true, alternateCommentMode: true });
    root.resolveAll();
    return root;
  };
  const { sources, problems } = withLastGood(current, readJson(LAST_GOOD) ?? {}, (each) => typesOf(parse(each)));
  const head = headOf(sources);
  if (!isWritten(head)) {
    const root = parse(sources);
    writeAtomically(types, head + typesOf(root));
    writeAtomically(code, head + (await codeOf(root)));
    writeAtomically(LAST_GOOD, JSON.stringify(sources));
  }
  return problems;
}

async function updateMessages(isStrict: boolean): Promise<void> {
  const problems = await buildMessages();
  if (isStrict && problems.length) throw new Error(problems.join('\n'));
  for (const problem of problems) console.warn(`${problem} (its last good version is used)`);
}

let updated: Promise<void> | undefined;

/** Keeps the message classes up to date for the development server, the unit tests and the build. */
export const messagesPlugin: Plugin = {
  name: 'messages',
  // Each group of unit tests has a configuration of its own.
  config: (_config, { mode }) => (updated ??= updateMessages(mode === 'production')),
  hotUpdate: ({ file }) => (file.endsWith('.proto') ? updateMessages(false) : undefined),
  // Nobody steps through the classes, and their source map would be five times as large as they are.
  transform: {
    filter: { id: /\/net\/proto\/messages\.js$/ },
    handler: (code) => ({ code, map: { mappings: '' } }),
  },
};

const childrenOf = (space: Namespace) => [...space.nestedArray].sort((a, b) => (a.name < b.name ? -1 : 1));
const isType = (child: object): child is Type => 'fieldsArray' in child;
const isSpace = (child: object): child is Namespace => 'nestedArray' in child;
const pathOf = (type: { fullName: string }) => type.fullName.slice(1);

function allTypes(space: Namespace): Type[] {
  return childrenOf(space).flatMap((child) => [
    ...(isType(child) ? [child] : []),
    ...(isSpace(child) ? allTypes(child) : []),
  ]);
}

async function codeOf(root: Root): Promise<string> {
  const { default: protobuf } = await import('protobufjs');
  const types = allTypes(root);
  const nameOf = (type: Type) => (pathOf(type) === 'Json' ? 'Json' : `T${types.indexOf(type)}`);

  const classOf = (type: Type) => {
    if (!type.fieldsArray.length)
      return `class ${nameOf(type)} extends Message {${type.reserved?.length ? ' static isClosed = true; ' : ''}}\n`;
    const method = (name: string, source: string) =>
      source
        .replace(/^function \w+/, `static ${name}`)
        // The generator expects default values on prototypes, but here a missing field stays undefined.
        .replaceAll('===util.emptyObject', '===undefined')
        .replace('new C', `new ${nameOf(type)}`)
        .replace(/\btypes\[(\d+)\]/g, (_, index) => nameOf(type.fieldsArray[Number(index)]!.resolvedType as Type));
    const encode = (protobuf.encoder(type) as unknown as Source).toString('encode');
    const decode = (protobuf.decoder(type) as unknown as Source).toString('decode');
    return `class ${nameOf(type)} extends Message {\n${method('encode', encode)}\n${method('decode', decode)}\n}\n`;
  };
  const treeOf = (space: Namespace): string =>
    `{ ${childrenOf(space)
      .map((child) => `${child.name}: ${isType(child) ? nameOf(child) : treeOf(child as Namespace)}`)
      .join(', ')} }`;

  return `import protobuf from 'protobufjs/minimal.js';
import { Json, Message } from './message';

const { Reader, Writer, util } = protobuf;
${types
  .filter((type) => nameOf(type) !== 'Json')
  .map(classOf)
  .join('')}
export const messages = ${treeOf(root)};
`;
}
/** A function under construction, which prints itself under a name. */
interface Source {
  toString(name: string): string;
}

const SCALARS: Record<string, string> = { string: 'string', bool: 'boolean', bytes: 'Uint8Array' };

function typesOf(root: Root): string {
  const valueOf = (field: Field): string => {
    if (field.type.endsWith('64'))
      throw new Error(`${field.fullName}: a 64-bit integer decodes to an object; use double`);
    if (field.resolvedType && !isType(field.resolvedType))
      throw new Error(`${field.fullName}: use double for an enumeration, and name its values in TypeScript`);
    if (!field.resolvedType) return SCALARS[field.type] ?? 'number';
    return pathOf(field.resolvedType) === 'Json' ? 'unknown' : pathOf(field.resolvedType);
  };
  const fieldOf = (field: Field) => {
    const value = valueOf(field.resolve());
    const comment = field.comment ? `  /** ${field.comment.replaceAll('\n', ' ')} */\n` : '';
    return `${comment}  ${field.name}?: ${field.map ? `Record<string, ${value}>` : field.repeated ? `${value}[]` : value};\n`;
  };
  const typeOf = (type: Type) => {
    if (type.nestedArray.length) throw new Error(`${type.fullName}: declare nested messages beside it instead`);
    if (type.fieldsArray.length) return `export interface ${type.name} {\n${type.fieldsArray.map(fieldOf).join('')}}\n`;
    // A closed message accepts any record and sends none of it. A message that has no fields yet accepts none.
    return `export type ${type.name} = Record<string, ${type.reserved?.length ? 'unknown' : 'never'}>;\n`;
  };
  const spaceOf = (space: Namespace): string =>
    childrenOf(space)
      .map((child) =>
        isType(child) ? typeOf(child) : `export namespace ${child.name} {\n${spaceOf(child as Namespace)}}\n`,
      )
      .join('');

  const names = new Set(allTypes(root).map(pathOf));
  const routes = [...names]
    .filter((name) => name.endsWith('Req'))
    .map((name) => {
      const response = name.replace(/Req$/, 'Rsp');
      return `    '${name.slice(0, -3)}': { request: ${name}${names.has(response) ? `; response: ${response}` : ''} };\n`;
    });
  return `import type { MessageTree } from './message';
${spaceOf(root)}
export const messages: MessageTree;

declare module '@/core/events/reply' {
  interface Routes {
${routes.join('')}  }
}
`;
}
