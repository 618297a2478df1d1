import { unzipSync } from 'fflate';
import { md5 } from 'js-md5';
import type { ShellFiles } from '@/sdk/native/appShell';

/** The number of bytes processed at a time, so that the game stays responsive. */
const PORTION = 4_194_304;

/** The archive is corrupt or unsafe, and must be downloaded again. */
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
 * Unpacks an archive into a folder. It fails before writing any file if the digest is wrong or an entry would escape
 * the folder.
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
