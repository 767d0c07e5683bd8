import { clock } from '../../engine';
import { type Data, isWatched, ValueChangeEvent } from './Data';

export type Setter = (value: unknown) => void;

/** One binding: calls a function whenever the watched property changes. */
export class ChangeWatcher {
  constructor(
    private _sHost: Data | null,
    private readonly _sProp: string,
    private _setter: Setter | null,
    private _tHost?: unknown,
  ) {
    if (import.meta.env?.DEV && _sHost && !isWatched(_sHost, _sProp))
      throw new Error(`${_sHost.constructor.name}.${_sProp} is not @watched: nobody is told when it changes`);
    this.watch();
  }

  /** Starts listening, also after a pause. Changes made during the pause are not reported later. */
  watch(): void {
    this._sHost?.on(ValueChangeEvent.VALUE_CHANGE, this.valueChangeHandler, this);
  }

  pause(): void {
    this._sHost?.off(ValueChangeEvent.VALUE_CHANGE, this.valueChangeHandler, this);
  }

  /** Ends the binding for good. */
  clear(): void {
    this.pause();
    this._sHost = null;
    this._setter = null;
    this._tHost = null;
  }

  private valueChangeHandler(event: ValueChangeEvent): void {
    if (event.valueName !== this._sProp) return;
    // An error in one screen must not stop the others, nor the command that changed the value.
    if (this._setter) clock.call(clock.now, this._setter, this._tHost, [event.newValue]);
  }
}
