import '#content/testing';
import { EMgr, IManager } from '@/core/registry';
import type { AppShell, ShellValue } from './native/appShell';

const manager = (key: EMgr, members: object) => Object.assign(new (class extends IManager {})(key), members);

/** Registers fake managers for a logged-in player. */
export function playAsBo(): void {
  manager(EMgr.USER, { uid: '2010001', name: 'Bo', lv: 12, ce: 3400, getUserDataByKey: () => 1000 });
  manager(EMgr.CHONG_ZHI, { vipLv: 3, trackPayFinish() {} });
  manager(EMgr.ACCOUNT, { account: 'kvtapp_77', servId: 201, servers: { get: () => ({ name: 'Cloud' }), list: [{}] } });
}

/** A fake native app that returns `answers`, keeps its files in memory and records its calls. */
export function standInShell(system: AppShell['system'], answers: Record<string, ShellValue> = {}) {
  const calls: unknown[][] = [];
  const files = new Map<string, string | Uint8Array>();
  const shell: AppShell = {
    system,
    call(_class, method, signature, ...values) {
      // A method listed in `answers` returns its value without being recorded, even if that value
      // is undefined. Only the other calls appear in `calls`.
      if (method in answers) return answers[method];
      calls.push(signature ? [method, signature, ...values] : [method, ...values]);
      return undefined;
    },
    files: {
      writablePath: '/data/',
      // Folders aren't stored. A path ending in a slash exists while some file lies below it:
      // `/data/a/` exists through `/data/a/b`.
      exists: (path) =>
        [...files.keys()].some((file) => file === path || (path.endsWith('/') && file.startsWith(path))),
      createFolder: () => true,
      removeFolder(path) {
        for (const file of files.keys()) if (file.startsWith(path)) files.delete(file);
        return true;
      },
      remove: (path) => files.delete(path),
      rename(from, to) {
        files.set(to, files.get(from)!);
        return files.delete(from);
      },
      readText: (path) => files.get(path) as string,
      readBytes: (path) => files.get(path) as Uint8Array,
      writeText: (path, text) => Boolean(files.set(path, text)),
      writeBytes: (path, bytes) => Boolean(files.set(path, bytes)),
    },
    end: () => void calls.push(['end']),
  };
  Object.assign(globalThis, { appShell: shell });
  return { calls, files };
}
