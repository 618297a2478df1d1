import { zipSync } from 'fflate';
import { md5 } from 'js-md5';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import '#content/testing';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { gui } from '@/ui/frame/gui';
import type { AlertInfo } from '@/ui/frame/stacks/alertStack';
import { http } from '@/net/http';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import type { AppShell } from '@/sdk/native/appShell';
import { storedFiles } from '@/sdk/native/storedFiles';
import { sdk } from '@/sdk/sdk';
import { standInShell } from '@/sdk/testing';
import { ManifestAssetsManager, MAState } from '../hotUpdate/manifestAssetsManager';
import type { AppDownloader, DownloadTask } from './appDownloader';
import { SubPackage } from './gamePackage';
import { FirstPackageEvent, PackageEvent, PackageType, ZipDownloaderState } from './packageTypes';
import { packageMgr } from './packageMgr';
import { staysInside } from './unpack';

const bytes = (text: string) => new TextEncoder().encode(text);
const good = zipSync({ 'sprite/a.png': bytes('a'), 'b.json': bytes('b') });
/** This archive has an entry that would escape the target folder. */
const stray = zipSync({ 'ok.txt': bytes('ok'), '../../main.js': bytes('evil') });

let files: Map<string, string | Uint8Array>;
/** The server's files, keyed by the end of their URL. Any other download fails. */
let remote: Record<string, string | Uint8Array>;
let alerts: AlertInfo[];
let onWifi: boolean;

beforeEach(() => {
  vi.useFakeTimers();
  const shell = standInShell('android');
  files = shell.files;
  remote = {};
  alerts = [];
  onWifi = true;
  const downloader: AppDownloader = {
    download({ url, target, onProgress, onSuccess, onError }: DownloadTask) {
      const [, data] = Object.entries(remote).find(([name]) => url.endsWith(name)) ?? [];
      if (!data) {
        onError(-1, 'not found');
        return;
      }
      files.set(target, data);
      onProgress(data.length, data.length, data.length);
      onSuccess();
    },
    restart: () => {},
  };
  const app = (globalThis as unknown as { appShell: AppShell }).appShell;
  Object.assign(app, { downloader });
  const textOf = (data: string | Uint8Array) => (typeof data === 'string' ? data : new TextDecoder().decode(data));
  app.files.readText = (path) => textOf(files.get(path)!);
  vi.spyOn(gui, 'alert').mockImplementation((alert) => void alerts.push(alert));
  for (const output of ['error', 'log'] as const) vi.spyOn(console, output).mockReturnValue();
  vi.spyOn(sdk, 'onMsg').mockImplementation(((message: SdkMsg) =>
    message === SdkMsg.WIFI_STATE ? onWifi : undefined) as typeof sdk.onMsg);
  vi.spyOn(sdk, 'readFromFile').mockImplementation((path, isBytes) => storedFiles.read(path, isBytes) as never);
  vi.spyOn(sdk, 'writeToFile').mockImplementation(storedFiles.write);
});
afterEach(() => {
  Reflect.deleteProperty(globalThis, 'appShell');
  vi.restoreAllMocks();
  vi.useRealTimers();
});

it.each(['../a', 'a/../../b', '/etc/x', '\\x', 'C:\\x', 'a\\..\\..\\b', 'a\0b'])(
  'an entry named %j leaves its folder',
  (name) => {
    expect([staysInside(name), staysInside('a..b/c..d')]).toEqual([false, true]);
  },
);

it('a hot update is unpacked only if its digest matches and it stays in its folder; otherwise it can be retried', async () => {
  const update = async (zip: Uint8Array, digest = md5(zip)) => {
    remote = { '2.diff.manifest': JSON.stringify({ zip: { size: zip.length, md5: digest } }), '2.diff.zip': zip };
    const seen: MAState[] = [];
    const shell = (globalThis as unknown as { appShell: { files: never } }).appShell;
    const manager = new ManifestAssetsManager('/data/remote-assets', 'http://cdn/up', '2', shell.files);
    manager.setOnTaskListener(({ msg }) => void (seen.at(-1) !== msg && seen.push(msg)));
    manager.start();
    await vi.advanceTimersByTimeAsync(1000);
    return { manager, seen };
  };
  const { INITED, DOWNLOAD_ZIP, UNZIPING, UNZIP_ERROR, SUCCESS } = MAState;
  for (const bad of [await update(stray), await update(good, md5('other')), await update(good, '')]) {
    expect(bad.seen).toEqual([INITED, DOWNLOAD_ZIP, UNZIPING, UNZIP_ERROR]);
    expect([...files.keys()].filter((name) => /main\.js|ok\.txt|b\.json/.test(name))).toEqual([]);
  }
  const { manager, seen } = await update(good, md5('other'));
  remote['2.diff.manifest'] = JSON.stringify({ zip: { md5: md5(good) } });
  manager.start();
  await vi.advanceTimersByTimeAsync(1000);
  expect(seen.at(-1)).toBe(SUCCESS);
  expect(files.get('/data/remote-assets/sprite/a.png')).toEqual(bytes('a'));

  onWifi = false;
  const asked = await update(good);
  expect([asked.seen.at(-1), alerts.at(-1)?.enableClose]).toEqual([DOWNLOAD_ZIP, false]);
  alerts.at(-1)!.ok!.cb!();
  await vi.advanceTimersByTimeAsync(1000);
  expect(asked.seen.at(-1)).toBe(SUCCESS);
});

it('a small install retries its first package until it arrives, and remembers it at the next start', async () => {
  files.set('pmvapp.cfg', JSON.stringify({ firstPackage: true, version: '7' }));
  const config = { firstPackage: { size: good.length, md5: md5(good) }, version: '8' };
  let answers = 0;
  vi.spyOn(http, 'origin').mockImplementation((url, ...rest) => {
    const done = rest.find((each) => typeof each === 'function') as (error: string, reply: unknown) => void;
    // The first reply is empty and the second is not a valid configuration.
    const reply = [null, bytes('<html>'), bytes(JSON.stringify(config))][Math.min(2, answers++)];
    done(reply ? '' : 'fail', reply);
    expect(url).toBe('http://cdn/packages/1/pmvpkg.cfg');
  });
  const heard = vi.fn();
  const names = [PackageEvent.CHECK_FINISH, FirstPackageEvent.FINISH];
  for (const name of names) eventDispatcher.addListener(name, { events: [], onEvents: heard });

  const manager = packageMgr;
  expect([manager.GetVersion(), manager.check(''), manager.check('http://cdn/packages')]).toEqual(['7', false, true]);
  await vi.advanceTimersByTimeAsync(2000);
  expect([heard.mock.calls.at(-1)?.[0], manager.GetVersion()]).toEqual([PackageEvent.CHECK_FINISH, '8']);

  const ready = vi.fn();
  expect(manager.validPackage(PackageType.FIRST, ready)).toBe(true);
  expect(ready).toHaveBeenCalledOnce();
  manager.Start(PackageType.FIRST);
  await vi.advanceTimersByTimeAsync(5000);
  // After three automatic retries, the player is asked.
  expect([manager.GetState(PackageType.FIRST), alerts.length]).toEqual([ZipDownloaderState.DOWNLOAD_ZIP_FAILED, 1]);
  remote = { 'first-package/assets.zip': good };
  alerts[0]!.ok!.cb!();
  await vi.advanceTimersByTimeAsync(1000);
  expect(manager.GetState(PackageType.FIRST)).toBe(ZipDownloaderState.SUCCESS);
  expect(heard.mock.calls.at(-1)?.[0]).toBe(FirstPackageEvent.FINISH);
  expect(manager.validPackage(PackageType.FIRST, ready)).toBe(false);
});

it('returning to the login leaves a package alone that is being unpacked', async () => {
  remote = { 'mini-package/assets.zip': good };
  const unpacked = vi.fn();
  const config = { size: good.length, md5: md5(good) };
  const subPackage = new SubPackage('http://cdn/', config, { onState: () => {}, onComplete: unpacked });
  subPackage.validPackage(() => {});
  subPackage.start();
  const [first, second] = ['sprite/a.png', 'b.json'].map((name) => `/data/mini-package/assets/${name}`);
  while (!files.has(first!)) await vi.advanceTimersToNextTimerAsync();

  const goOn = vi.fn();
  subPackage.validPackage(goOn);
  expect(goOn).toHaveBeenCalledOnce();
  await vi.advanceTimersByTimeAsync(1000);
  expect(unpacked).toHaveBeenCalledOnce();
  expect([files.has(first!), files.has(second!)]).toEqual([true, true]);
});
