import { unzipSync } from 'fflate';
import { md5 } from 'js-md5';
import type { ShellFiles } from '@/sdk/native/appShell';

/** Bytes that are looked at in one go, so that the game stays awake. */
const PORTION = 4_194_304;

/** It is not what was announced, or does what no archive may: only another download can help. */
export class BadArchive extends Error {}

const pause = () => new Promise<void>((go) => setTimeout(go));

/** Whether an entry of an archive stays in the folder that it is unpacked into. */
export function staysInside(name: string): boolean {
  return !/^([/\\]|[a-z]:)/i.test(name) && !name.includes('\0') && !name.split(/[/\\]/).includes('..');
}

async function digestOf(bytes: Uint8Array): Promise<string> {
  const digest = md5.create();
  for (let at = 0; at < bytes.length; at += PORTION) {
    digest.update(bytes.subarray(at, at + PORTION));
    await pause();
  }
  return digest.hex();
}

/**
 * Unpacks a downloaded archive into a folder, if it is the one that was announced and nothing in it leads out of the
 * folder; else it fails before a file is written.
 */
export async function unpack(
  files: ShellFiles,
  archive: string,
  folder: string,
  digest: string | undefined,
): Promise<void> {
  const bytes = files.readBytes(archive);
  if (!digest || (await digestOf(bytes)) !== digest.toLowerCase())
    throw new BadArchive('the archive is not the one that was announced');
  const names: string[] = [];
  unzipSync(bytes, { filter: ({ name }) => (names.push(name), false) });
  const stray = names.find((name) => !staysInside(name));
  if (stray) throw new BadArchive(`the archive would write outside its folder: ${stray}`);
  for (const entry of names.filter((name) => !name.endsWith('/'))) {
    const target = folder + entry;
    const parent = target.slice(0, target.lastIndexOf('/') + 1);
    if (!files.exists(parent)) files.createFolder(parent);
    const data = unzipSync(bytes, { filter: ({ name }) => name === entry })[entry]!;
    if (!files.writeBytes(target, data)) throw new Error(`${entry} could not be written`);
    await pause();
  }
}
