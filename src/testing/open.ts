import { Type } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { AktifKullaniciModel } from '../app/core/aktif-kullanici.model';
import { GlobalService } from '../app/core/global.service';
import { watchMessages } from './messages';
import { settle } from './settle';

/** Makes Elif Sarıdal, a citizen, the signed-in user, with whatever a test needs to be different. */
export function signIn(changes: Partial<AktifKullaniciModel> = {}): AktifKullaniciModel {
  const user = new AktifKullaniciModel(7, 'Elif', 'Sarıdal', '90000010178', 'Vatandas');
  TestBed.inject(GlobalService).aktifKullanici = Object.assign(user, changes);
  return user;
}

/** Renders a screen with its inputs. Providers go into `TestBed.configureTestingModule` first. */
export async function openScreen<Screen>(
  screen: Type<Screen>,
  inputs: Record<string, unknown> = {},
): Promise<ComponentFixture<Screen>> {
  watchMessages();
  const fixture = TestBed.createComponent(screen);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  await settle();
  return fixture;
}

/** Opens a dialog. `results` is empty while it is open, and then holds what it closed with. */
export async function openDialog<Dialog>(dialog: Type<Dialog>, data?: unknown) {
  watchMessages();
  const dialogRef = TestBed.inject(MatDialog).open(dialog, { data });
  const results: unknown[] = [];
  dialogRef.afterClosed().subscribe((result) => results.push(result));
  await settle();
  return { dialogRef, results };
}
