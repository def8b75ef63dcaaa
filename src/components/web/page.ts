import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { isRecord } from '@/platform/isRecord';

/** What a page tells of itself. */
export interface PageEvent<More = object> {
  readonly nativeEvent: { readonly url: string; readonly canGoBack: boolean } & More;
}

export type PageSource =
  | { readonly html: string; readonly baseUrl: string }
  | { readonly uri: string; readonly method?: 'GET' | 'POST'; readonly body?: string };

export interface PageHandle {
  goBack(): void;
  reload(): void;
  postMessage(message: string): void;
}

export interface PageViewProps {
  ref?: Ref<PageHandle>;
  source: PageSource;
  title?: string;
  scalesPageToFit?: boolean;
  /** It is only read: neither it nor a page that it leads to runs scripts or sends messages. */
  isInert?: boolean;
  style?: StyleProp<ViewStyle>;
  onLoadStart?: (event: PageEvent) => void;
  onLoadProgress?: (event: PageEvent<{ progress: number }>) => void;
  onLoad?: (event: PageEvent) => void;
  /** The page has arrived, or failed to. */
  onLoadEnd?: (event: PageEvent) => void;
  onError?: (event: PageEvent) => void;
  onMessage?: (event: PageEvent<{ data: string }>) => void;
  onNavigationStateChange?: (state: PageEvent['nativeEvent']) => void;
}

export interface PageRequest {
  url?: string;
  /** Shown instead of the address. */
  html?: string;
  method?: string;
  /** A record is sent as form text, anything else as JSON. */
  body?: unknown;
}

const isWebAddress = (address: string) => /^https?:\/\//i.test(address);

/** Pages lead to pages, never to files, apps or scripts. */
export const mayOpen = (address: string): boolean => isWebAddress(address) || address.startsWith('about:');

const textOf = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));

/** The bank channels take the fields as they stand, not encoded. */
const written = (body: unknown) =>
  isRecord(body)
    ? Object.entries(body)
        .map(([key, value]) => `${key}=${textOf(value)}&`)
        .join('')
    : JSON.stringify(body);

/** What a web view loads: always the given text, or an address of the web. */
export function getSource({ url, html, method = 'GET', body }: PageRequest): PageSource {
  if (html) return { html, baseUrl: '' };
  if (!url) return { uri: '' };
  const uri = isWebAddress(url) ? url : `http://${url}`;
  if (method === 'GET') return { uri, method };
  return { uri, method: 'POST', body: method === 'POST' && body !== undefined ? written(body) : undefined };
}
