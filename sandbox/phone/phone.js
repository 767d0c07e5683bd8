/**
 * Stands in for the phone app around the page. It has a player at once, and tells in the console what else the
 * game wants of it.
 */
window.nativeHost = {
  getNativeFun(message) {
    const [name] = message.split('=');
    if (name !== 'login') {
      console.info('📱', message);
      return;
    }
    const account = new URLSearchParams(location.search).get('account') ?? 'guest';
    // An app answers when its player has logged in, never at once.
    setTimeout(() => window.javaNativeFun(`sendTokens_sandbox_${account}`));
  },
};
