import { InjectionToken, Type } from '@angular/core';

/** The operations that the list needs from the real estates' service. */
export interface EstateDocuments {
  onConfirmInformation(
    id: unknown,
    TakyidatGorebilir?: unknown,
    _IslemId?: unknown,
    download?: boolean,
    allTakyidat?: boolean,
    identityNumbers?: boolean,
    rightUnknown?: boolean,
  ): unknown;
  onConfirmLocation(row: object): unknown;
  onConfirmPrint(
    rows: readonly object[],
    count: number,
    searched: boolean,
    owner: object | undefined,
    title: string,
    body: readonly unknown[][],
    noRecordText: string,
    keys: readonly string[],
    part: string,
  ): unknown;
  /** Shows the architectural project whose identifiers stand in the window. */
  openMimariProjeDialog?(): unknown;
}

/**
 * Documents and maps of real estates. They weigh far more than the list, so they are fetched on
 * first use. Where nobody provides them, the list offers none of the actions that need them.
 */
export interface EstateTools {
  documents: () => Promise<Type<EstateDocuments>>;
  /** The small map on cards, with the input `tasinmaz`. */
  miniMap: () => Promise<Type<unknown>>;
}

export const ESTATE_TOOLS = new InjectionToken<EstateTools>('Documents and maps of real estates');
