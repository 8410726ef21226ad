import { writtenMarkup } from './written-markup';

it.each([
  '<h2 style="color: red">Başlık</h2><p align="center">Ada &amp; <b>parsel</b></p>',
  '<table border="1"><tbody><tr><td colspan="2">1</td></tr></tbody></table>',
  '<img src="https://example.org/a.png" alt="a" width="3"><video src="b.mp4" controls=""></video>',
  '<a href="#/sayfa/ucretler">a</a><a href="mailto:a@example.org">b</a><a href="tel:181">c</a>',
  '<a href="https://example.org/" target="_new" rel="noopener">d</a>',
])('leaves what people write as it is: %s', (markup) => {
  expect(writtenMarkup(markup)).toBe(markup);
});

it.each([
  [
    '<form action="//a.example"><label>Şifre <input name="p"></label><button>Gir</button></form>',
    'Şifre Gir',
  ],
  ['<p>a</p><meta http-equiv="refresh" content="0;url=//a.example"><base href="/b/">', '<p>a</p>'],
  ['<iframe src="/c.svg"></iframe><iframe srcdoc="<form>"></iframe><object data="d"></object>', ''],
  ['<style>* { color: red }</style><link rel="stylesheet" href="e.css"><script>f</script>g', 'g'],
  ['<svg><a href="intent:#Intent;end"><text>h</text></a><use href="#i"/></svg><math>j</math>', ''],
  ['<a href="intent:#Intent;end">k</a><a href=" java\tscript:l()">m</a>', '<a>k</a><a>m</a>'],
  ['<a ping="//n" href="//a.example">o</a>', '<a href="//a.example">o</a>'],
  ['<div class="loading-indicator">giriş</div>', '<div>giriş</div>'],
  ['<img id="logo" name="logo" onerror="p()" src="q">', '<img src="q">'],
  ['<o:p><form><form><marquee>r<input formaction="s"></marquee></form></o:p>', 'r'],
  ['<template><form></form></template><noscript><p title="</noscript><form>t">', 't"&gt;'],
])('drops what acts, and keeps its text: %s', (markup, left) => {
  expect(writtenMarkup(markup)).toBe(left);
});
