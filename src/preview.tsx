/**
 * Development only, by the address: "?prefab=lyBag" logs in with the test account and opens that layer, "?prefab=scmain"
 * the game itself. "&open={…}" opens it with parameters, "&lang=en" in another language, "&account=bo" with another
 * account. Any other prefab stands on an empty stage.
 */
import LZString from 'lz-string';
import { loadArchive } from '@/config/archive';
import { loadTextTables, type ELanguageType } from './core/text/textTables';
import { commonAssetLoader } from '@/ui/frame/common/commonAssetLoader';
import { EGender } from '@/core/constants/gameCodes';
import { EditMaxLen } from '@/core/constants/texts';
import { GDKeys } from '@/core/constants/storageKeys';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { env } from '@/core/start/env';
import { loadScene } from '@/core/start/scenes';
import { gui } from '@/ui/frame/gui';
import { assets } from '@/engine/assets/assets';
import { hasPrefab, prefabNames } from '@/engine/assets/prefabs';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { exampleOf } from '@/examples';
import '@/managers';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { AccountEvent } from '@/startup/account/accountEvents';
import { accountMgr } from '@/startup/account/accountMgr';
import type { AccountReply } from '@/startup/account/accountReply';
import { Backdrop } from '@/ui/kit/backdrop';

async function post<T>(path: string, request: object): Promise<T> {
  const response = await fetch(path, { method: 'POST', body: JSON.stringify(request) });
  const { _str } = (await response.json()) as { _str: string };
  return JSON.parse(LZString.decompressFromEncodedURIComponent(_str)) as T;
}

const loadPrefab = (path: string) =>
  new Promise<Node>((done, fail) =>
    assets.load(path, 'prefab', (error, prefab) => (prefab ? done(instantiate(prefab)) : fail(error))),
  );

async function loadData(): Promise<void> {
  const { versionUrl, versionConfig } = await post<{ versionUrl: string; versionConfig: { btn: string[] } }>(
    '/api/user/update',
    {},
  );
  gd.statics(GDKeys.BTN_SHOW, versionConfig.btn);
  const archive = await fetch(versionUrl);
  loadArchive(new Uint8Array(await archive.arrayBuffer()));
  await loadTextTables('/data/texts.json');
}

/** Enters the game with the account's first character, which a new account gets; the account manager keeps the connection from then on. */
async function login(account: string): Promise<void> {
  accountMgr.setInfo(await post<AccountReply>('/api/user/login', { token: account }));
  await new Promise<void>((done) => {
    eventDispatcher.addListener(AccountEvent.LOGIN, { events: [], onEvents: () => done() });
    eventDispatcher.addListener(AccountEvent.CREATEUSER_BORN, {
      events: [],
      onEvents: () => accountMgr.register(account.slice(0, EditMaxLen.NAME), EGender.FEMALE, []),
    });
    accountMgr.connect();
  });
  redPointMgr.init();
}

async function openStage(): Promise<void> {
  game.showScene(
    instantiate(
      <node name="preview">
        <Backdrop scene="night" />
      </node>,
    ),
  );
  game.keep(await loadPrefab('prefab/node/CommonUI'));
  commonAssetLoader.start();
  let ticks = 0;
  // As the main scene does.
  setInterval(() => {
    redPointMgr.refreshOnce();
    if (++ticks % 10 === 0) redPointMgr.update();
  }, 100);
  while (!commonAssetLoader.finished) await new Promise((later) => setTimeout(later, 50));
}

async function showAlone(name: string): Promise<void> {
  const scene = new Node('preview');
  game.showScene(scene);
  const node = await loadPrefab(`prefab/node/${name}`);
  // A page takes its size from whoever opens it.
  if (!node.width) node.setSize(scene.width, scene.height);
  scene.addChild(node);
}

export async function preview(parameters: URLSearchParams): Promise<void> {
  const name = parameters.get('prefab')!;
  const shown = () => (document.documentElement.dataset.shown = name);
  env.gutil_code = (parameters.get('lang') || 'zh') as ELanguageType;
  await loadData();
  if (name === 'scmain' || (hasPrefab(name) && name.startsWith('ly'))) {
    await openStage();
    await login(parameters.get('account') || 'rich');
    if (name === 'scmain') loadScene(name, shown);
    else gui.openLayer(name, JSON.parse(parameters.get('open') || 'null') ?? exampleOf(name), shown);
    return;
  }
  if (hasPrefab(name)) await showAlone(name);
  else console.error(`There is no prefab "${name}". Known: ${prefabNames().join(', ')}`);
  shown();
}
