/** The phone's plugin for files, as the page global `phoneFiles`. Only developers' functions use it. */
export interface PhoneFiles {
  /** Address of the folder in which the app may keep files. */
  cacheDirectory: string;
  /** Rejects with a `FileFailure`, as the following do. */
  directory(address: string): Promise<Directory>;
}

interface Directory {
  file(name: string, options: { create: boolean }): Promise<{ writer(): Promise<Writer> }>;
}

export interface Writer {
  write(data: Blob): Promise<void>;
}

export interface FileFailure {
  code: number;
  message: string;
}

export const NOT_FOUND = 1;
export const QUOTA_EXCEEDED = 10;
