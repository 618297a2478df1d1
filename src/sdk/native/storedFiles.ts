import { gutil_char } from '@/core/text/gutil';
import { gui } from '@/ui/frame/gui';
import { endGame } from '../endGame';
import { appShell } from './appShell';

/** The download folder, relative to the writable folder. */
const DOWNLOADS = 'remote-assets/';
const ALL_DOWNLOADS = [DOWNLOADS, 'mini-package/', 'first-package/'];

/** Persistent files, which exist only in a native app. */
export const storedFiles = {
  write(path: string, data: string | Uint8Array, isBytes: boolean, overwrites: boolean): boolean {
    const files = appShell()?.files;
    if (!files) return false;
    const target = path.includes('remote-assets') ? path : files.writablePath + DOWNLOADS + path;
    const folder = target.slice(0, target.lastIndexOf('/') + 1);
    if (folder && !files.exists(folder)) files.createFolder(folder);
    if (overwrites && files.exists(target)) files.remove(target);
    return isBytes ? files.writeBytes(target, data as Uint8Array) : files.writeText(target, data as string);
  },

  /** A downloaded file takes precedence over a bundled file of the same name. */
  read(path: string, isBytes: boolean): Uint8Array | string | false {
    const files = appShell()?.files;
    const found = files && [files.writablePath + DOWNLOADS + path, path].find((place) => files.exists(place));
    if (!found) return false;
    return isBytes ? files.readBytes(found) : files.readText(found);
  },

  rename(from: string, to: string): boolean {
    const files = appShell()?.files;
    if (!files?.exists(from)) return false;
    if (files.exists(to)) files.remove(to);
    return files.rename(from, to);
  },

  /** Removes all downloads; the next start fetches them anew. */
  repair(): void {
    const files = appShell()?.files;
    for (const folder of files ? ALL_DOWNLOADS : []) files!.removeFolder(files!.writablePath + folder);
    gui.alert({ content: gutil_char('SCUPDATE_25'), enableClose: false, ok: { text: gutil_char('OK'), cb: endGame } });
  },
};
