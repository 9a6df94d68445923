import { storage } from '../../../engine/storage.ts';
import { _MainConfig } from '../start/_MainConfig.ts';
import { ConsoleEx } from '../tool/ConsoleEx.ts';
import type { BaseData } from './BaseData.ts';
import { BaseDataProxy } from './BaseDataProxy.ts';
import { digest } from './digest.ts';
import { fillRecord } from './fillRecord.ts';
import { ObjectProxyT } from './ObjectProxyT.ts';

/** Reading longer than this, or waiting longer to be written (milliseconds), is worth a warning. */
const SLOW_READ = 100;
const SLOW_WRITE = 1000;

/**
 * Keeps a record beyond the visit. Each change of a field is written by itself; all changes of one run of
 * code are written together, right after it.
 */
export abstract class BaseLocalDataProxy<Data extends BaseData> extends BaseDataProxy<Data> {
  /** Whether builds for the shops keep a mark beside the record that shows changes by others. */
  protected _ifDifferData = true;

  private m_saveToDiskQueue = 0;
  private m_saveToDiskTime = 0;

  /** The record's own word in its names; it stays the same when classes are renamed or shortened. */
  protected abstract readonly _saveName: string;

  /** Where the record lies in the storage. */
  get saveName(): string {
    const { Name, Versions, OnLine } = _MainConfig;
    return `${Name}-${this._saveName}-${Versions}${OnLine ? '^on' : '^test'}`;
  }

  /** Where its mark lies. */
  get differName(): string {
    return this.encrypt(`${this.saveName}__verify`);
  }

  initData(): void {
    const began = Date.now();
    this.m_data = this._readData();
    if (this.m_ifSetProxy) {
      this.m_objectProxyT = new ObjectProxyT();
      this.m_data = this.m_objectProxyT.setProxy(this.m_data);
      this.m_objectProxyT.addMonitor(this, this._dataSetMonitor);
    }
    this._initData();
    const took = Date.now() - began;
    if (took > SLOW_READ) console.warn(...ConsoleEx.packWarn('初始化本地数据时间过长', this.saveName, took));
  }

  /** Writes the record, at once or together with what else changes in this run of code. Pledged. */
  Save(coalesce = true): void {
    this.save(this.m_data, coalesce);
  }

  protected _dataSetMonitor(): void {
    this.save(this.m_data);
  }

  protected save(data: Data, coalesce = true): void {
    this.m_saveToDiskTime ||= Date.now();
    if (!coalesce) {
      this._save(data);
      return;
    }
    this.m_saveToDiskQueue++;
    queueMicrotask(() => {
      this.m_saveToDiskQueue--;
      if (this.m_saveToDiskQueue === 0) this._save(data);
    });
  }

  private _save(data: Data): void {
    const text = JSON.stringify(data);
    write(this.saveName, text);
    if (this.isMarked) write(this.differName, this.getDifferData(text));
    const took = Date.now() - this.m_saveToDiskTime;
    this.m_saveToDiskTime = 0;
    if (took > SLOW_WRITE) console.warn(...ConsoleEx.packWarn('场景保存时间过长', this.saveName, took));
  }

  private _readData(): Data {
    const text = read(this.saveName);
    if (!text || (this.isMarked && read(this.differName) !== this.getDifferData(text)))
      return this._saveNewData();
    return fillRecord(this.getNewData(), text) ?? this._saveNewData();
  }

  private _saveNewData(): Data {
    const data = this.getNewData();
    this.save(data, false);
    return data;
  }

  private get isMarked(): boolean {
    return _MainConfig.OnLine && this._ifDifferData;
  }

  protected getDifferData(text: string): string {
    return this.encrypt(text);
  }

  protected encrypt(text: string): string {
    return digest(this.saveName, text);
  }
}

/** Records are kept as the JSON of their JSON text. */
function write(key: string, text: string): void {
  storage.set(key, JSON.stringify(text));
}

function read(key: string): string | undefined {
  try {
    const text: unknown = JSON.parse(storage.get(key) ?? '""');
    return typeof text === 'string' ? text : undefined;
  } catch {
    return undefined;
  }
}
