// The local server puts this script into the page that it hands out, ahead of the client.
{
  const { language } = navigator;
  const chinese = /hant|-(tw|hk|mo)/i.test(language) ? 'zh-tw' : 'zh';
  globalThis.GAME_LANGUAGE = language.startsWith('zh') ? chinese : 'en';

  const address = new URLSearchParams(location.search);
  try {
    if (!address.has('prefab')) {
      if (address.has('lang')) localStorage.LAN_CODE = address.get('lang');
      switchAccount(address.get('account'));
    }
  } catch {
    // The client tells the player when the browser refuses to store anything.
  }

  /** The stored name is the only key to a player's own account, so it is kept while another one is in use. */
  function switchAccount(account) {
    if (account) {
      localStorage.OWN_ACCOUNT ??= localStorage.ACCOUNT ?? '';
      localStorage.ACCOUNT = account;
    } else if ('OWN_ACCOUNT' in localStorage) {
      localStorage.ACCOUNT = localStorage.OWN_ACCOUNT;
      delete localStorage.OWN_ACCOUNT;
    }
  }
}
