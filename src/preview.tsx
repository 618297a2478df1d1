/**
 * Development only, by the address: "?prefab=lyBag" logs in with the test account and opens that layer, "?prefab=scmain"
 * the game itself. "&open={…}" opens it with parameters, "&lang=en" in another language, "&account=bo" with another
 * account. Any other prefab stands on an empty stage. Without a name it logs in and stops the frames, for a tool to go on.
 */
import LZString from 'lz-string';
import { loadArchive } from '@/config/archive';
import { loadTextTables, type ELanguageType } from './core/text/textTables';
import { commonAssetLoader } from '@/ui/frame/common/commonAssetLoader';
import { BUILDER } from '@/core/constants/assetNames';
import { EGender } from '@/core/constants/gameCodes';
import { EditMaxLen } from '@/core/constants/texts';
import { GDKeys } from '@/core/constants/storageKeys';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { config } from '@/core/start/config';
import { env } from '@/core/start/env';
import { loadScene } from '@/core/start/scenes';
import { gui } from '@/ui/frame/gui';
import { assets } from '@/engine/assets/assets';
import { hasPrefab } from '@/engine/assets/prefabs';
import { uploads } from '@/engine/assets/uploads';
import { game } from '@/engine/game';
import type { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { stage } from '@/engine/stage';
import { setFontLanguage } from '@/engine/text/fonts';
import { exampleOf } from '@/examples';
import '@/managers';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { AccountEvent } from '@/startup/account/accountEvents';
import { accountMgr } from '@/startup/account/accountMgr';
import type { AccountReply } from '@/startup/account/accountReply';
import { UIBase } from '@/ui/frame/base/uiBase';
import { Backdrop } from '@/ui/kit/scenery/backdrop';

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

function showBackdrop(): void {
  game.showScene(
    instantiate(
      <node name="preview">
        <Backdrop scene="night" />
      </node>,
    ),
  );
}

async function openStage(): Promise<void> {
  showBackdrop();
  game.keep(await loadPrefab('prefab/node/CommonUI'));
  commonAssetLoader.start();
  commonAssetLoader.prefetch();
  // As the main scene does.
  game.on('after-update', () => {
    if (game.frames % 6 === 0) redPointMgr.refreshOnce();
    if (game.frames % 60 === 0) redPointMgr.update();
  });
  while (!commonAssetLoader.finished) await new Promise((later) => setTimeout(later, 20));
  uploads.begin();
  gui.build(BUILDER.PFCARDPUBLICASSET)?.destroy();
}

async function showAlone(name: string): Promise<void> {
  const node = await loadPrefab(`prefab/node/${name}`);
  const scene = game.scene!;
  // A page takes its size from whoever opens it.
  if (!node.width) node.setSize(scene.width, scene.height);
  scene.addChild(node);
  const example = await exampleOf(name);
  if (example) node.getComponent(UIBase)?.init(example);
}

/** Shows a layer, the main scene or any other prefab in place of what was there. `parameters` is JSON or empty. */
export async function show(name: string, parameters: string): Promise<void> {
  if (!hasPrefab(name)) throw new Error(`There is no prefab "${name}"`);
  gui.closeAlert('all');
  gui.closeLayer('all');
  showBackdrop();
  // Closed layers are destroyed at the end of the frame.
  await new Promise((later) => game.once('after-update', later));
  if (name === 'scmain') {
    await new Promise<void>((done, fail) => loadScene(name, (error) => (error ? fail(error) : done())));
  } else if (name.startsWith('ly')) {
    // Loaded first, since opening doesn't report a failure.
    await new Promise((done, fail) =>
      assets.load(`prefab/layer/${name}`, 'prefab', (error, prefab) => (prefab ? done(prefab) : fail(error))),
    );
    const given: unknown = JSON.parse(parameters || 'null') ?? (await exampleOf(name));
    await new Promise((done) => gui.openLayer(name, given, done));
  } else {
    await showAlone(name);
  }
}

export async function preview(parameters: URLSearchParams): Promise<void> {
  const name = parameters.get('prefab')!;
  // The first scenes set the language again, from the configuration.
  env.gutil_code = config.LANGUAGE = (parameters.get('lang') || 'zh') as ELanguageType;
  setFontLanguage(env.gutil_code);
  const { draw } = game;
  game.draw = undefined;
  await loadData();
  await openStage();
  await login(parameters.get('account') || 'rich');
  game.draw = draw;
  if (name) await show(name, parameters.get('open') ?? '');
  else stage.stop();
  document.documentElement.dataset.shown = name || 'nothing';
}
