/*
 * Fills `Common.parts`. The getters look up a singleton at each access, so the assignment itself
 * constructs none of them, and a part can use `Common` in its constructor without being needed
 * here first.
 */
import { Common } from '../Common';
import { SocketService } from '../net/SocketService';
import { LanguageManager } from '../text/LanguageManager';
import { ConfigManager } from './ConfigManager';
import { LoadManager } from './LoadManager';
import { initGame, refresh, startLogin } from './startUp';

/** Importing this file gives `Common` the parts that use `Common` themselves. */
Common.parts = {
  get service() {
    return SocketService.getInstance();
  },
  get loadManager() {
    return LoadManager.instance;
  },
  get config() {
    return ConfigManager.instance;
  },
  get language() {
    return LanguageManager.getInstance();
  },
  initGame,
  startLogin,
  refresh,
};
