import { html } from 'hono/html'

type Html = ReturnType<typeof html>

/** The frame of the pages that accompany a demonstration. */
export const page = (title: string, body: Html) =>
  html`<!doctype html>
    <html lang="zh-CN">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <style>
          body {
            max-width: 960px;
            margin: 0 auto;
            padding: 24px;
            color: #1c2430;
            font: 15px/1.6 system-ui;
          }
          h1 {
            margin: 0 0 4px;
            font-size: 22px;
          }
          h2 {
            margin: 28px 0 8px;
            font-size: 16px;
          }
          a {
            color: #1560d8;
          }
          button,
          input,
          select {
            padding: 4px 10px;
            font: inherit;
          }
          .soft {
            color: #5b6472;
          }
        </style>
      </head>
      <body>
        ${body}
      </body>
    </html>`
